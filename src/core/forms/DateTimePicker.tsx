import { useState } from 'react';
import { DateDialog, type DateDialogProps } from '@/platform/ui/dateDialog';

export interface DateTimePickerProps {
  mode?: 'datetime' | 'date' | 'time';
  /** The dialog is open while this is true. The host turns it off in both callbacks. */
  showPicker?: boolean;
  /** The date-time that the dialog opens at; now, if missing or invalid. */
  value?: Date | null;
  is24Hour?: boolean;
  display?: DateDialogProps['display'];
  onChange?: (value: Date) => void;
  onCancel?: () => void;
}

/** Lets the user choose a date, a time of day, or both, one dialog after the other. */
export function DateTimePicker({ showPicker = false, ...settings }: DateTimePickerProps) {
  return showPicker ? <OpenPicker {...settings} /> : null;
}

function OpenPicker({
  mode = 'datetime',
  value,
  is24Hour = false,
  display = 'default',
  onChange = () => {},
  onCancel = () => {},
}: Omit<DateTimePickerProps, 'showPicker'>) {
  const [openedAt] = useState(() => new Date());
  const start = value && !Number.isNaN(value.getTime()) ? value : openedAt;
  const settings = { is24Hour, display, onDismiss: onCancel };
  return mode === 'datetime' ? (
    <DateThenTime {...settings} value={start} onPick={onChange} />
  ) : (
    <DateDialog {...settings} mode={mode} value={start} onPick={onChange} />
  );
}

function DateThenTime({ value, onPick, ...settings }: Omit<DateDialogProps, 'mode'>) {
  const [date, setDate] = useState<Date>();

  if (!date) return <DateDialog {...settings} key="date" mode="date" value={value} onPick={setDate} />;

  const finish = (time: Date) => {
    const both = new Date(date);
    both.setHours(time.getHours(), time.getMinutes());
    onPick(both);
  };
  return <DateDialog {...settings} key="time" mode="time" value={date} onPick={finish} />;
}
