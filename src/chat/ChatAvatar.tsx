import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';

const marks = {
  online: { size: 15, icon: undefined },
  selected: { size: 20, icon: 'checkmark' },
  removable: { size: 20, icon: 'close' },
};

export interface ChatAvatarProps {
  uri: string;
  size: number;
  /** Shown while the picture loads, or when there is none. */
  glyph?: 'person' | 'people' | 'sparkles';
  /** Decorative: put its meaning in the label of the surrounding control. */
  mark?: keyof typeof marks;
}

/** The round picture of a user or a group, with a mark on its lower right. */
export function ChatAvatar({ uri, size, glyph = 'person', mark }: ChatAvatarProps) {
  const badge = mark && marks[mark];
  return (
    <View>
      <View style={[styles.disc, styles.face, circle(size)]}>
        <Icon name={glyph} size={size * 0.55} color={colors.brandRaised} />
        {uri ? <Picture uri={uri} fallback="" style={[StyleSheet.absoluteFill, styles.picture]} /> : null}
      </View>
      {badge ? (
        <View style={[styles.disc, styles.mark, circle(badge.size)]}>
          {badge.icon ? <Icon name={badge.icon} size={14} color={colors.onBrand} /> : null}
        </View>
      ) : null}
    </View>
  );
}

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center' },
  face: { overflow: 'hidden', backgroundColor: colors.line },
  picture: { borderRadius: 0, backgroundColor: 'transparent' },
  mark: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    borderWidth: 2,
    borderColor: colors.card,
    backgroundColor: colors.online,
  },
});
