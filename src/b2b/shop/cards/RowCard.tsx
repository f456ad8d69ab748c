import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { ProductCard, type ProductCardProps, pictureRatio } from './ProductCard';

interface RowCardProps extends ProductCardProps {
  /** The edge of the picture that the buttons are on. */
  side: 'left' | 'right';
  /** One `CardButton` for the top corner, and optionally one for the bottom corner. */
  children: ReactNode;
}

/** A product card for a row that scrolls sideways: half the window wide, with buttons on its picture. */
export function RowCard({ side, children, ...card }: RowCardProps) {
  const width = useWindowDimensions().width / 2 - 2 * margin;
  return (
    <View style={{ width, margin }}>
      <ProductCard {...card} />
      <View style={[styles.buttons, { [side]: 0, height: width / pictureRatio }]}>{children}</View>
    </View>
  );
}

export function CardButton(button: ComponentProps<typeof IconButton>) {
  return (
    <View style={styles.disc}>
      <IconButton size={22} color={colors.brand} {...button} />
    </View>
  );
}

const margin = space(1);

const styles = StyleSheet.create({
  buttons: { position: 'absolute', top: 0, justifyContent: 'space-between', pointerEvents: 'box-none' },
  disc: { margin: space(2), borderRadius: touch.min / 2, backgroundColor: colors.card },
});
