import { useState } from 'react';
import { Option } from '@/core/forms/Option';

/** An attribute value that keeps its own tick. */
export function AttributeCheckRow({ dataRow }: { dataRow: { attribute_value: string } }) {
  const [isTicked, setTicked] = useState(false);
  return <Option multiple name={dataRow.attribute_value} checked={isTicked} onPress={() => setTicked(!isTicked)} />;
}
