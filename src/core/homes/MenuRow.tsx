import { StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Badge, type BadgeProps } from '@/core/widgets/Badge';
import { Chevron, Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

export interface MenuRowProps {
  icon: string;
  family?: string;
  title: string;
  caption?: string;
  badge?: BadgeProps;
  onPress: () => void;
}

/** A menu entry with an icon, a title and a chevron. */
export function MenuRow({ icon, family, title, caption, badge, onPress }: MenuRowProps) {
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={styles.circle}>
        <Icon name={icon} family={family} size={20} color={colors.brand} />
      </View>
      <View style={styles.texts}>
        <Text variant="large" numberOfLines={2}>
          {title}
        </Text>
        {caption ? (
          <Text variant="caption" tone="soft" numberOfLines={2}>
            {caption}
          </Text>
        ) : null}
      </View>
      {badge?.text ? <Badge {...badge} /> : null}
      <Chevron />
    </Touchable>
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
  circle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.brandSoft,
  },
  texts: { flex: 1, gap: 2, paddingVertical: space(1) },
});
