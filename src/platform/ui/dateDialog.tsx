import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { logError } from '@/core/log';
import { toast } from '@/platform/feedback';

export interface DateDialogProps {
  mode: 'date' | 'time';
  /** The initial value; the part that the dialog doesn't edit is kept. */
  value: Date;
  is24Hour: boolean;
  display: 'default' | 'spinner' | 'calendar' | 'clock' | 'compact' | 'inline';
  onPick: (value: Date) => void;
  onDismiss: () => void;
}

/** The system's dialog for a date or a time of day, open while mounted. */
export function DateDialog({ mode, value, is24Hour, display, onPick, onDismiss }: DateDialogProps): ReactNode {
  const pick = useEffectEvent(onPick);
  const dismiss = useEffectEvent(onDismiss);
  const openingValue = useEffectEvent(() => ({ value, is24Hour }));
  const look = display === 'spinner' ? 'spinner' : 'default';

  useEffect(() => {
    let isOpen = true;
    DateTimePickerAndroid.open({
      ...openingValue(),
      mode,
      display: look,
      positiveButton: { label: 'Select' },
      onValueChange: (_, picked) => isOpen && pick(picked),
      onDismiss: () => isOpen && dismiss(),
      onError: (error) => {
        logError(error, 'Date dialog');
        if (!isOpen) return;
        toast("The date dialog can't be opened");
        dismiss();
      },
    });
    return () => {
      isOpen = false;
      DateTimePickerAndroid.dismiss(mode).catch(() => {});
    };
  }, [mode, look]);

  return null;
}
