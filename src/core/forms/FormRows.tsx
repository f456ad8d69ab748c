import { type ReactNode, type Ref, useState } from 'react';
import { Pressable, StyleSheet, Switch, Text, TextInput, type TextInputProps, View } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { DateTimePicker, type DateTimePickerProps } from './DateTimePicker';

export interface FieldProps {
  label?: string;
  required?: boolean;
  /** What is wrong with the value, said under the field. */
  error?: string;
}

/** What every row of a form shares: the label above, the error below. */
export function FormField({ label, required, error, children }: FieldProps & { children: ReactNode }) {
  return (
    <View style={styles.field}>
      {label ? <Label label={label} required={required} /> : null}
      {children}
      {error ? (
        <Text style={styles.error} role="alert">
          {error}
        </Text>
      ) : null}
    </View>
  );
}

function Label({ label, required }: FieldProps) {
  return (
    <Text style={styles.label}>
      {label}
      {required ? <Text style={styles.mark}> *</Text> : null}
    </Text>
  );
}

const spoken = ({ label = '', required }: FieldProps) => (required ? `${label}, required` : label);

export interface InputRowProps extends FieldProps, Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText'> {
  value: string;
  onChange: (text: string) => void;
  icon?: string;
  /** Drawn on a line instead of in a box, for forms of one or two fields. */
  underlined?: boolean;
  /** The field itself, to move on to it from the one before. */
  ref?: Ref<TextInput>;
}

/** A typed value. `secureTextEntry` brings the eye that shows what was typed. */
export function InputRow({
  label,
  required,
  error,
  value,
  onChange,
  icon,
  underlined = false,
  multiline = false,
  editable = true,
  secureTextEntry = false,
  onFocus,
  onBlur,
  ...input
}: InputRowProps) {
  const [focused, setFocused] = useState(false);
  const [hidden, setHidden] = useState(secureTextEntry);
  return (
    <FormField label={label} required={required} error={error}>
      <View
        style={[
          styles.box,
          underlined && styles.line,
          focused && styles.focused,
          error ? styles.wrong : undefined,
          !editable && styles.locked,
        ]}
      >
        {icon ? <Icon name={icon} size={20} color={colors.textSoft} /> : null}
        <TextInput
          aria-label={spoken({ label: label ?? input.placeholder, required })}
          placeholderTextColor={colors.textSoft}
          underlineColorAndroid="transparent"
          {...input}
          style={[styles.input, multiline && styles.tall]}
          value={value}
          onChangeText={onChange}
          editable={editable}
          multiline={multiline}
          secureTextEntry={hidden}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
        />
        {secureTextEntry ? (
          <View style={styles.end}>
            <IconButton
              icon={hidden ? 'eye-outline' : 'eye-off-outline'}
              label={hidden ? 'Show password' : 'Hide password'}
              size={20}
              color={colors.textSoft}
              onPress={() => setHidden(!hidden)}
            />
          </View>
        ) : null}
      </View>
    </FormField>
  );
}

export interface PickRowProps extends FieldProps {
  /** What was chosen, as text. */
  value?: string;
  placeholder?: string;
  onPress: () => void;
  /** Brings a button that takes the choice back. */
  onClear?: () => void;
  icon?: string;
  disabled?: boolean;
}

/** A value that is chosen elsewhere: on a picker's screen or in a sheet. */
export function PickRow({
  value,
  placeholder = 'Select',
  onPress,
  onClear,
  icon = 'chevron-down',
  disabled = false,
  ...field
}: PickRowProps) {
  return (
    <FormField {...field}>
      <View style={[styles.box, field.error ? styles.wrong : undefined, disabled && styles.locked]}>
        <Pressable
          role="button"
          aria-label={`${spoken(field)}: ${value || placeholder}`}
          aria-disabled={disabled}
          disabled={disabled}
          onPress={onPress}
          style={({ pressed }) => [styles.pick, pressed && styles.pressed]}
        >
          <Text style={[styles.value, !value && styles.placeholder]} numberOfLines={2}>
            {value || placeholder}
          </Text>
          {value && onClear ? null : <Icon name={icon} size={20} color={colors.textSoft} />}
        </Pressable>
        {value && onClear && !disabled ? (
          <View style={styles.end}>
            <IconButton
              icon="close-circle"
              label={`Clear ${field.label ?? 'choice'}`}
              size={20}
              color={colors.textSoft}
              onPress={onClear}
            />
          </View>
        ) : null}
      </View>
    </FormField>
  );
}

export interface DateRowProps extends FieldProps {
  value?: Date | null;
  onChange: (date: Date) => void;
  mode?: DateTimePickerProps['mode'];
  placeholder?: string;
  onClear?: () => void;
  disabled?: boolean;
}

export function DateRow({ value, onChange, mode = 'date', placeholder, onClear, ...row }: DateRowProps) {
  const [open, setOpen] = useState(false);
  const wanted = mode === 'time' ? 'Select time' : 'Select date';
  return (
    <>
      <PickRow
        {...row}
        icon={mode === 'time' ? 'time-outline' : 'calendar-outline'}
        value={value ? formatDateTimeF(mode, value) : ''}
        placeholder={placeholder ?? wanted}
        onPress={() => setOpen(true)}
        onClear={onClear}
      />
      <DateTimePicker
        mode={mode}
        showPicker={open}
        value={value ?? new Date()}
        onCancel={() => setOpen(false)}
        onChange={(date) => {
          setOpen(false);
          onChange(date);
        }}
      />
    </>
  );
}

export interface SwitchRowProps extends FieldProps {
  label: string;
  /** What the switch means, under its label. */
  caption?: string;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** The browser's switch colours its knob by a property of its own while it is on. */
const browserSwitch = { activeThumbColor: colors.card };

export function SwitchRow({ label, required, error, caption, value, onChange, disabled = false }: SwitchRowProps) {
  return (
    <FormField error={error}>
      <Pressable
        role="switch"
        aria-label={spoken({ label, required })}
        aria-checked={value}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={() => onChange(!value)}
        style={({ pressed }) => [styles.switch, pressed && styles.pressed, disabled && styles.faint]}
      >
        <View style={styles.texts}>
          <Text style={styles.value}>
            {label}
            {required ? <Text style={styles.mark}> *</Text> : null}
          </Text>
          {caption ? <Text style={styles.label}>{caption}</Text> : null}
        </View>
        <View pointerEvents="none" aria-hidden>
          <Switch
            value={value}
            disabled={disabled}
            focusable={false}
            trackColor={{ false: colors.line, true: colors.brand }}
            thumbColor={colors.card}
            {...browserSwitch}
          />
        </View>
      </Pressable>
    </FormField>
  );
}

const styles = StyleSheet.create({
  field: { gap: space(1) },
  label: { color: colors.textSoft, fontSize: FontSize.s },
  mark: { color: colors.danger },
  error: { color: colors.danger, fontSize: FontSize.s },
  box: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(3),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  line: {
    paddingHorizontal: 0,
    borderWidth: 0,
    borderBottomWidth: 1,
    borderRadius: 0,
    backgroundColor: 'transparent',
  },
  focused: { borderColor: colors.brand },
  wrong: { borderColor: colors.danger },
  locked: { backgroundColor: colors.field },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: space(2),
    paddingHorizontal: 0,
    color: colors.text,
    fontSize: FontSize.l,
    outlineStyle: 'none' as never,
  },
  tall: { minHeight: 96, textAlignVertical: 'top' },
  /** The icon lines up with the others; its reach goes up to the edge. */
  end: { marginRight: -space(3) },
  pick: { flex: 1, minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(2) },
  value: { flex: 1, color: colors.text, fontSize: FontSize.l },
  placeholder: { color: colors.textSoft },
  pressed: { opacity: 0.6 },
  switch: { minHeight: touch.button, flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1, gap: 2 },
  faint: { opacity: 0.5 },
});
