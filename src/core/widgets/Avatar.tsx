import { StyleSheet, View } from 'react-native';
import { colors, FontSize } from '@/core/theme';
import { settings } from '@/settings';
import { Icon } from './Icon';
import { Picture } from './Picture';
import { Text } from './Text';

/** The user's picture in a ring; the initials, or an icon without a name, show while it loads or is missing. */
export function Avatar({ name, uri, size = 80 }: { name: string; uri?: string | null; size?: number }) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const picture = uri || settings.profilePicture;
  return (
    <View style={[styles.ring, circle]}>
      {name.trim() ? (
        <Text
          tone="brand"
          strong
          style={{ fontSize: Math.max(size * 0.35, FontSize.s) }}
          allowFontScaling={false}
          aria-hidden
        >
          {initialsOf(name)}
        </Text>
      ) : (
        <Icon name="person" size={size / 2} color={colors.brand} />
      )}
      {picture ? (
        <Picture uri={picture} fallback={settings.profilePicture} style={[StyleSheet.absoluteFill, styles.picture]} />
      ) : null}
    </View>
  );
}

function initialsOf(name: string) {
  const words = name.trim().split(/\s+/);
  const letters = [words[0], words.length > 1 ? words.at(-1) : ''].map((word) => [...(word ?? '')][0] ?? '');
  return letters.join('').toUpperCase();
}

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: colors.brand,
    backgroundColor: colors.card,
    // Sets the ring off from the header, which has its colour.
    boxShadow: `0 0 0 2px ${colors.card}`,
  },
  picture: { borderRadius: 0, backgroundColor: 'transparent' },
});
