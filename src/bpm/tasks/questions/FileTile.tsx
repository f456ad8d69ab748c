import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';

interface FileTileProps {
  /** What a tap does. */
  label: string;
  onPress: () => void;
  /** Shown inside the tile in place of a text. */
  picture?: string;
  icon?: string;
  text?: string;
  /** Stands under the tile. */
  caption?: string;
}

/** A square for a file: to add one, or one that is there. */
export function FileTile({ label, onPress, picture, icon, text, caption }: FileTileProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <View style={[styles.box, text ? styles.empty : undefined]}>
        {picture ? <Picture uri={picture} style={styles.picture} /> : null}
        {icon ? <Icon name={icon} size={text ? 24 : 44} color={text ? colors.brand : colors.danger} /> : null}
        {text ? <Text style={styles.text}>{text}</Text> : null}
      </View>
      {caption ? (
        <Text numberOfLines={1} style={styles.text}>
          {caption}
        </Text>
      ) : null}
    </Pressable>
  );
}

const size = 104;

const styles = StyleSheet.create({
  tile: { width: size, gap: space(1) },
  pressed: { opacity: 0.6 },
  box: {
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    overflow: 'hidden',
    borderRadius: radius.control,
    backgroundColor: colors.field,
  },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.textSoft, backgroundColor: colors.card },
  picture: { width: '100%', height: '100%' },
  text: { color: colors.textSoft, fontSize: FontSize.s, textAlign: 'center' },
});
