import { perform } from '@/core/backend/write';
import { DateRow, InputRow, SwitchRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { ChoiceRow } from '../ChoiceRow';
import { useClosingForm } from '../useClosingForm';
import { alertDefinition, emptyAlert } from './newAlert';

const toasts = { done: 'Alert Raised Successfully!', failed: 'Failed to raise Alert!' };

/** Defines one of the company's alerts. */
export function AlertForm() {
  const { values, change, mandatory, submitButton } = useClosingForm({
    empty: emptyAlert,
    missing: ({ name, code }) => ({ name: !name.trim(), code: !code.trim() }),
    save: (alert) => perform('insert_bpm_alerts', alertDefinition(alert), toasts),
  });

  return (
    <Screen title="User Alert" scroll footer={<Button {...submitButton} />}>
      <Card>
        <InputRow
          label="Alert Name"
          placeholder="Please Enter"
          {...mandatory('name')}
          value={values.name}
          onChange={(name) => change({ name })}
        />
        <InputRow
          label="Alert Code"
          placeholder="Please Enter"
          {...mandatory('code')}
          value={values.code}
          onChange={(code) => change({ code })}
        />
        <DateRow
          label="Active From"
          placeholder="YYYY/MM/DD"
          value={values.from}
          onChange={(from) => change({ from })}
        />
        <DateRow label="Active To" placeholder="YYYY/MM/DD" value={values.to} onChange={(to) => change({ to })} />
        <ChoiceRow
          label="Result Type"
          picker="BPMAlertCommonList"
          value={values.resultType}
          onChange={(resultType) => change({ resultType })}
        />
        <ChoiceRow
          label="Frequency"
          picker="BPMAlertCommonList"
          value={values.frequency}
          onChange={(frequency) => change({ frequency })}
        />
        <InputRow
          label="Display Order"
          placeholder="0"
          keyboardType="number-pad"
          value={values.displayOrder}
          onChange={(text) => change({ displayOrder: text.replace(/\D/g, '') })}
        />
        <SwitchRow label="Is Active" value={values.isActive} onChange={(isActive) => change({ isActive })} />
      </Card>
    </Screen>
  );
}
