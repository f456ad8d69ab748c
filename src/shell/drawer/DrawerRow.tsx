import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ModuleRow } from '@/core/constants/modules';
import { colors, FontSize, PredefinedColors, radius, space, touch } from '@/core/theme';
import { Badge } from '@/core/widgets/Badge';
import { Icon } from '@/core/widgets/Icon';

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
      <Pressable
        role="button"
        aria-label={row.label}
        aria-selected={isCurrent}
        onPress={onPress}
        android_ripple={{ color: colors.line }}
        style={({ pressed }) => [styles.press, pressed && styles.pressed]}
      >
        <View style={{ width: iconSize + space(1), alignItems: 'center' }}>
          {row.iconName ? (
            <Icon
              family={row.iconFamily}
              name={row.iconName}
              size={iconSize}
              color={isCurrent ? PredefinedColors.offerGreenClr : PredefinedColors.txtBlackLight}
            />
          ) : null}
        </View>
        <Text style={[styles.label, isCurrent && styles.currentLabel]} numberOfLines={2}>
          {row.label}
        </Text>
        {row.isNew ? <Badge text="NEW" tone="danger" /> : null}
      </Pressable>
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
  pressed: { opacity: 0.6 },
  label: { flex: 1, color: PredefinedColors.txtMainBlack, fontSize: FontSize.l },
  currentLabel: { color: PredefinedColors.offerGreenClr, fontWeight: '600' },
});
