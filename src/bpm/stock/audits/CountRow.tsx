/*
 * Lays out one row of a count: the picture on the left, then title, extra facts and quantity. Each
 * of the two halves becomes touchable only when its own handler is passed, so a style row can open
 * from its text while a SKU row opens from its picture.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Chevron } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { QuantityPill } from '@/core/widgets/QuantityPill';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface CountRowProps {
  picture: string;
  title: string;
  count: number;
  /** Covers everything but the picture. */
  onPress?: () => void;
  /**
   * When it is left out, the picture is drawn without a touchable around it.
   */
  onPicturePress?: () => void;
  children: ReactNode;
}

/** A style or SKU with its count. Unlike in a `RecordRow`, the picture and the rest are pressed separately. */
export function CountRow({ picture, title, count, onPress, onPicturePress, children }: CountRowProps) {
  // Built once for both branches below, so a row looks the same with and without `onPress`, apart
  // from the chevron.
  const details = (
    <>
      <View style={styles.texts}>
        <Text variant="title">{title}</Text>
        {children}
      </View>
      <QuantityPill quantity={count} />
    </>
  );
  return (
    <Card inList style={styles.card}>
      {onPicturePress ? (
        <Touchable aria-label={`Product details of ${title}`} onPress={onPicturePress}>
          <Picture uri={picture} />
        </Touchable>
      ) : (
        <Picture uri={picture} />
      )}
      {onPress ? (
        <Touchable onPress={onPress} style={styles.details}>
          {details}
          <Chevron />
        </Touchable>
      ) : (
        <View style={styles.details}>{details}</View>
      )}
    </Card>
  );
}

/**
 * The card gives up its vertical padding and `details` carries it instead, so the touchable area
 * reaches the full height of the row.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 0,
  },
  details: {
    flex: 1,
    minHeight: space(20),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingVertical: space(3),
  },
  texts: { flex: 1, gap: space(1) },
});
