import { StyleSheet, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { IconButton } from './IconButton';

interface FloatingButtonProps {
  icon: string;
  label: string;
  onPress: () => void;
  side?: 'left' | 'right';
}

/** An icon on a dark disc in a top corner of its parent, over a web page or the camera. Render it last. */
export function FloatingButton({ side = 'right', ...button }: FloatingButtonProps) {
  return (
    <View style={[styles.disc, { [side]: space(3) }]}>
      <IconButton {...button} color={colors.onBrand} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { position: 'absolute', top: space(3), borderRadius: touch.min / 2, backgroundColor: colors.dim },
});
