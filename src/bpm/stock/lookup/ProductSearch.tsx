import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { CodeField } from './CodeField';
import { useProductLookup } from './useProductLookup';

/** The product look-up, laid out for scanning. Its buttons are never disabled. */
export function ProductSearch(props: ScreenProps<'ProductSearch'>) {
  const { field, search, print } = useProductLookup(props);
  return (
    <Screen
      title="Product Scan"
      scroll
      footer={
        <>
          <Button kind="outline" icon="print-outline" title="Print" {...print} />
          <Button icon="information-circle-outline" title="Details" {...search} />
        </>
      }
    >
      <Card>
        <CodeField scanFirst {...field} />
      </Card>
    </Screen>
  );
}
