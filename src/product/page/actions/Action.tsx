import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface ActionProps {
  title: string;
  icon: string;
  busy?: boolean;
  onPress: () => void;
}

/** One of the buttons under a variant's price. */
export function Action({ title, icon, busy = false, onPress }: ActionProps) {
  return (
    <Touchable aria-label={title} aria-busy={busy} disabled={busy} onPress={onPress} style={styles.action}>
      {busy ? (
        <ActivityIndicator color={colors.brand} aria-hidden />
      ) : (
        <Icon name={icon} size={20} color={colors.brand} />
      )}
      <Text tone="brand" strong center style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  action: {
    flex: 1,
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
    padding: space(2),
    borderRadius: radius.control,
    backgroundColor: colors.brandSoft,
  },
  title: { flexShrink: 1 },
});
