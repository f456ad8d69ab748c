import { InputRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import { go } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { noEffect } from '../noEffect';
import { TotalPayable } from './TotalPayable';

const fields = ['Customer Paid', 'Refund Amount'];

/** The second step of a mock payment. Nothing is computed from its fields. */
export function CollectCash() {
  return (
    <Screen title="Collect Cash" scroll footer={<Button title="COLLECT CASH" onPress={() => go('InvoicePrint')} />}>
      <TotalPayable />
      <Card>
        {fields.map((label) => (
          <InputRow
            key={label}
            label={label}
            placeholder="₹ 00.00"
            keyboardType="numeric"
            textAlign="center"
            large
            value={undefined}
            onChange={noEffect}
          />
        ))}
      </Card>
    </Screen>
  );
}
