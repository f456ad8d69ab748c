import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface FileTileProps {
  /** What a tap does. */
  label: string;
  onPress: () => void;
  /** Shown inside the tile in place of a text. */
  picture?: string;
  icon?: string;
  text?: string;
  /** Shown under the tile. */
  caption?: string;
}

/** A square tile for a file or an empty upload slot. */
export function FileTile({ label, onPress, picture, icon, text, caption }: FileTileProps) {
  return (
    <Touchable aria-label={label} onPress={onPress} style={styles.tile}>
      <View style={[styles.box, text ? styles.empty : undefined]}>
        {picture ? <Picture uri={picture} style={styles.picture} /> : null}
        {icon ? <Icon name={icon} size={text ? 24 : 44} color={text ? colors.brand : colors.danger} /> : null}
        {text ? (
          <Text variant="caption" tone="soft" center>
            {text}
          </Text>
        ) : null}
      </View>
      {caption ? (
        <Text numberOfLines={1} variant="caption" tone="soft" center>
          {caption}
        </Text>
      ) : null}
    </Touchable>
  );
}

const size = 104;

const styles = StyleSheet.create({
  tile: { width: size, gap: space(1) },
  box: {
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    overflow: 'hidden',
    borderRadius: radius.control,
    backgroundColor: colors.field,
  },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.border, backgroundColor: colors.card },
  picture: { width: '100%', height: '100%' },
});
