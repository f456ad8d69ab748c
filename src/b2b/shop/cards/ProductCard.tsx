import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Picture } from '@/core/widgets/Picture';
import { Text, type TextProps } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { PricePart } from './prices';

export const pictureRatio = 4 / 5;

export interface ProductCardProps {
  picture: string;
  name: string;
  /** Further lines between the name and the prices. */
  details?: ReactNode;
  prices: PricePart[];
  /** Shown across the picture, such as "Out Of Stock". */
  notice?: string;
  onPress: () => void;
}

/** What all product cards have in common. It fills the width of its cell. */
export function ProductCard({ picture, name, details, prices, notice, onPress }: ProductCardProps) {
  return (
    <Touchable onPress={onPress} style={styles.card}>
      <View style={styles.frame}>
        <Picture uri={picture} fit={picture ? 'contain' : 'cover'} style={styles.picture} />
        {notice ? (
          <Text tone="danger" strong center style={styles.notice}>
            {notice}
          </Text>
        ) : null}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {details ? <View style={styles.details}>{details}</View> : null}
      <View style={styles.prices}>
        {prices.map(({ kind, text }) => (
          <Text key={kind} {...looks[kind]}>
            {text}
          </Text>
        ))}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card },
  frame: { aspectRatio: pictureRatio, justifyContent: 'center' },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 0, backgroundColor: colors.card },
  notice: { paddingVertical: space(2), backgroundColor: colors.card, opacity: 0.9 },
  name: { paddingTop: space(2), paddingHorizontal: space(2.5) },
  details: { gap: space(1), paddingBottom: space(1), paddingHorizontal: space(2.5) },
  prices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space(1),
    paddingTop: 2,
    paddingBottom: space(3),
    paddingHorizontal: space(2.5),
  },
});

const looks: Record<PricePart['kind'], TextProps> = {
  price: { strong: true },
  struck: { variant: 'caption', tone: 'soft', struck: true },
  discount: { variant: 'caption', tone: 'good', strong: true },
  clearance: { variant: 'caption', tone: 'danger', strong: true },
};
