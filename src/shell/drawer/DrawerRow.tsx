import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ModuleRow } from '@/core/constants/modules';
import { colors, radius, space, touch } from '@/core/theme';
import { Badge } from '@/core/widgets/Badge';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

type Props = {
  row: ModuleRow;
  iconSize?: number;
  isCurrent?: boolean;
  onPress: () => void;
  /** A control of its own at the row's end. */
  children?: ReactNode;
};

export function DrawerRow({ row, iconSize = 18, isCurrent = false, onPress, children }: Props) {
  return (
    <View style={[styles.row, isCurrent && styles.current]}>
      <Touchable
        aria-label={row.label}
        // Browsers allow no selected state on a button, and Android knows no current one.
        aria-current={isCurrent}
        accessibilityState={{ selected: isCurrent }}
        onPress={onPress}
        style={styles.press}
      >
        <View style={{ width: iconSize + space(2), alignItems: 'center' }}>
          {row.iconName ? (
            <Icon
              family={row.iconFamily}
              name={row.iconName}
              size={iconSize}
              color={isCurrent ? colors.goodText : colors.textSoft}
            />
          ) : null}
        </View>
        <Text
          variant="large"
          tone={isCurrent ? 'good' : 'default'}
          strong={isCurrent}
          style={styles.label}
          numberOfLines={2}
        >
          {row.label}
        </Text>
        {row.isNew ? <Badge text="NEW" tone="danger" /> : null}
      </Touchable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: space(2),
    borderRadius: radius.control,
    overflow: 'hidden',
  },
  current: { backgroundColor: colors.goodSoft },
  press: {
    flex: 1,
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(2),
  },
  label: { flex: 1 },
});
