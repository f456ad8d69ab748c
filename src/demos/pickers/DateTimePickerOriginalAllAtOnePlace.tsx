/*
 * Shows three rows that open the platform's dialogs for a date and time, a date, or a time. Each
 * row keeps its own value and its own open dialog, so the rows do not affect one another. A date
 * and time takes two dialogs in turn, and the value is stored and logged only after the second.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { PickRow } from '@/core/forms/FormRows';
import { ScreenBody } from '@/core/frame/Screen';
import { log } from '@/core/log';
import { formatDateTimeF } from '@/core/values/dates';
import { Card } from '@/core/widgets/Card';
import { DateDialog } from '@/platform/ui/dateDialog';

const patterns = { datetime: 'DD/MM/YYYY - hh:mm A', date: 'DD/MM/YYYY', time: 'hh:mm A' };

/**
 * "as const" keeps each kind as a literal, so it can index the patterns and serve as a unique key.
 * The hour is where the dialog starts: 9 gives 09:00 AM and 17 gives 05:00 PM.
 */
const rows = [
  { name: 'Start', kind: 'datetime', placeholder: '01/01/2019 - 09:00 AM', hour: 9, logAs: 'saveStartingDateTime' },
  { name: 'End date', kind: 'date', placeholder: '01/01/2019', hour: 17, logAs: 'saveEndingDate' },
  { name: 'End time', kind: 'time', placeholder: '09:00 AM', hour: 17, logAs: 'saveEndingTime' },
] as const;

/** Shows how to drive the platform's date and time dialogs directly, without the shared picker. */
export function DateTimePickerOriginalAllAtOnePlace() {
  return (
    <ScreenBody header={null} scroll>
      <Card>
        {rows.map((row) => (
          <DialogRow key={row.kind} {...row} />
        ))}
      </Card>
    </ScreenBody>
  );
}

function DialogRow({ name, kind, placeholder, hour, logAs }: (typeof rows)[number]) {
  // The stored value and the open dialog are separate, so dismissing a dialog, even the second of
  // two, leaves the earlier value as it was.
  const [value, setValue] = useState<Date>();
  const [dialog, setDialog] = useState<{ mode: 'date' | 'time'; value: Date }>();

  // Always opens at tomorrow, whatever was chosen before.
  const open = () =>
    setDialog({
      mode: kind === 'time' ? 'time' : 'date',
      value: dayjs().add(1, 'day').hour(hour).startOf('hour').toDate(),
    });

  // For "Start", picking 15 May in the date dialog does not store it but opens the time dialog at
  // that value. Picking 02:30 PM there closes the dialog and stores 15 May, 02:30 PM. The other
  // two kinds are stored at the first pick.
  const pick = (picked: Date) => {
    // The time dialog keeps the day of the value that it opens at.
    if (kind === 'datetime' && dialog?.mode === 'date') return setDialog({ mode: 'time', value: picked });
    setDialog(undefined);
    setValue(picked);
    log(`${logAs} - value:`, picked);
  };

  // The key changes with the mode, so the time dialog is mounted afresh instead of reusing the
  // date dialog.
  return (
    <>
      <PickRow
        name={name}
        icon="time-outline"
        placeholder={placeholder}
        value={value && formatDateTimeF(kind, value, patterns[kind])}
        onPress={open}
      />
      {dialog ? (
        <DateDialog
          key={dialog.mode}
          {...dialog}
          is24Hour={false}
          display={dialog.mode === 'time' ? 'spinner' : 'default'}
          onPick={pick}
          onDismiss={() => setDialog(undefined)}
        />
      ) : null}
    </>
  );
}
