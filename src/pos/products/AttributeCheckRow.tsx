import { useState } from 'react';
import { Option } from '@/core/forms/Option';

/** An attribute value that keeps its own check mark. No screen renders it yet. */
export function AttributeCheckRow({ attribute_value }: { attribute_value: string }) {
  const [isChecked, setChecked] = useState(false);
  return <Option multiple name={attribute_value} checked={isChecked} onPress={() => setChecked(!isChecked)} />;
}
