import { StyleSheet, View } from 'react-native';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { firstMessage, isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { InputRow } from '@/core/forms/FormRows';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { tell } from '@/platform/feedback';
import type { RowProps } from './rowProps';

export function PincodeRow({ field, form, change }: RowProps) {
  const { busy, submit } = useSubmit();
  const pincode = form.servicePincode ?? '';
  const transporterId = form.logistics_id;

  return (
    <View style={styles.row}>
      <View style={styles.input}>
        <InputRow
          label={field.label}
          placeholder="Please enter"
          inputMode="numeric"
          maxLength={6}
          value={pincode}
          onChange={(servicePincode) => change({ servicePincode })}
        />
      </View>
      <Button
        kind="outline"
        title="Check"
        busy={busy}
        onPress={() => submit(() => checkPincode(transporterId, pincode))}
      />
    </View>
  );
}

/** Alerts when the transporter doesn't deliver there. A served pincode shows nothing. */
async function checkPincode(transporterId: number | null | undefined, pincode: string) {
  if (!transporterId) {
    tell('Please Select Transporter!!');
    return;
  }
  const result = await post('BringServicePincodeCheck', { partnerid: transporterId, pincode }, envelope({}));
  if (!isSuccess(result)) tell('error message ', firstMessage(result.Response) || result.StatusMessage);
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space(2) },
  input: { flex: 1 },
});
