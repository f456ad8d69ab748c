import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import { Badge, type BadgeProps } from '@/core/widgets/Badge';
import { Icon } from '@/core/widgets/Icon';

export interface MenuRowProps {
  icon: string;
  family?: string;
  title: string;
  caption?: string;
  badge?: BadgeProps;
  tone?: 'brand' | 'danger';
  onPress: () => void;
}

/** A way to another screen, told by an icon and a name. */
export function MenuRow({ icon, family, title, caption, badge, tone = 'brand', onPress }: MenuRowProps) {
  const ink = tone === 'danger' ? colors.danger : colors.brand;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      android_ripple={{ color: colors.line }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.circle, tone === 'danger' && styles.danger]}>
        <Icon name={icon} family={family} size={20} color={ink} />
      </View>
      <View style={styles.texts}>
        <Text style={[styles.title, tone === 'danger' && { color: ink }]} numberOfLines={2}>
          {title}
        </Text>
        {caption ? (
          <Text style={styles.caption} numberOfLines={2}>
            {caption}
          </Text>
        ) : null}
      </View>
      {badge?.text ? <Badge {...badge} /> : null}
      <Icon name="chevron-forward" size={18} color={colors.textSoft} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touch.button + space(2),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(2),
  },
  pressed: { opacity: 0.6 },
  circle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.brandSoft,
  },
  danger: { backgroundColor: colors.dangerSoft },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.text, fontSize: FontSize.l },
  caption: { color: colors.textSoft, fontSize: FontSize.s },
});
