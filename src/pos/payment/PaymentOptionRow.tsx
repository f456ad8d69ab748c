import { StyleSheet, View } from 'react-native';
import { CheckMark } from '@/core/forms/Option';
import { useMoneyText } from '@/core/session/useMoneyText';
import { colors, divider, radius, space, touch } from '@/core/theme';
import { Chevron, Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { type POSTenderLine, tenderKinds } from './tenders';

interface PaymentOptionRowProps {
  label: string;
  icon: string;
  /** What has been paid this way so far. */
  amount?: number;
  /** Makes the row a radio button. */
  checked?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One way to pay or refund. */
export function PaymentOptionRow({ label, icon, amount = 0, checked, disabled, onPress }: PaymentOptionRowProps) {
  const money = useMoneyText();
  const isRadio = checked !== undefined;
  return (
    <Touchable
      role={isRadio ? 'radio' : 'button'}
      aria-label={amount > 0 ? `${label}, ${money(amount)}` : label}
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      style={[styles.option, disabled && styles.faint]}
    >
      <Icon name={icon} color={colors.brand} />
      <Text strong style={styles.grow}>
        {label}
      </Text>
      {amount > 0 ? <Text variant="title">{money(amount)}</Text> : null}
      {isRadio ? <CheckMark checked={checked} /> : <Chevron />}
    </Touchable>
  );
}

type TenderLineRowProps = { line: POSTenderLine; onEdit: () => void; onRemove: () => void };

export function TenderLineRow({ line, onEdit, onRemove }: TenderLineRowProps) {
  const money = useMoneyText();
  const text = tenderKinds[line.kind].describe(line);
  const label = `${text} ${money(line.amount)}`;
  return (
    <View style={styles.line}>
      <Touchable aria-label={`Edit ${label}`} onPress={onEdit} style={styles.edit}>
        <Text style={styles.grow}>{text}</Text>
        <Text strong>{money(line.amount)}</Text>
      </Touchable>
      <IconButton icon="close-circle" label={`Remove ${label}`} size={20} color={colors.danger} onPress={onRemove} />
    </View>
  );
}

const styles = StyleSheet.create({
  option: {
    minHeight: space(14),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    ...divider.top,
  },
  faint: { opacity: 0.6 },
  grow: { flex: 1 },
  line: {
    flexDirection: 'row',
    marginBottom: space(2),
    paddingLeft: space(3),
    borderRadius: radius.control,
    backgroundColor: colors.page,
  },
  edit: { flex: 1, minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
