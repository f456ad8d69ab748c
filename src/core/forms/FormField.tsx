import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

export interface FieldProps {
  label?: string;
  required?: boolean;
  /** Validation message, shown under the field. */
  error?: string;
}

export const mandatoryMessage = 'This field is mandatory';

interface FormFieldProps extends FieldProps {
  hint?: string;
  children: ReactNode;
}

/** The frame of every form row: the label above the control, a hint and the error below it. */
export function FormField({ label, required, hint, error, children }: FormFieldProps) {
  return (
    <View style={styles.field}>
      {label ? (
        <Text variant="caption" tone="soft">
          {required ? label.trimEnd() : label}
          {required ? <RequiredMark /> : null}
        </Text>
      ) : null}
      {children}
      {hint ? (
        <Text variant="caption" tone="soft">
          {hint}
        </Text>
      ) : null}
      {error ? (
        <Text variant="caption" tone="danger" role="alert">
          {error}
        </Text>
      ) : null}
    </View>
  );
}

/** Goes inside a label's `Text`. The no-break space keeps it on the line of the last word. */
export function RequiredMark() {
  return (
    <Text variant="inherit" tone="danger">
      {'\u00a0*'}
    </Text>
  );
}

export const accessibleName = ({ label = '', required }: FieldProps) => (required ? `${label}, required` : label);

const styles = StyleSheet.create({ field: { gap: space(1) } });
