import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, radius, shadow, space } from '@/core/theme';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface CardProps {
  title?: string;
  onPress?: () => void;
  /** The accessible name of a pressable card, where its texts don't read well in their order. */
  label?: string;
  /** Adds the margins of a list's row. */
  inList?: boolean;
  /** Outlines the card as invalid. */
  wrong?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white surface; with a title, a section of a form or a details screen. */
export function Card({ title, onPress, label, inList = false, wrong = false, style, children }: CardProps) {
  const content = (
    <>
      {title ? (
        <Text role="heading" variant="title">
          {title}
        </Text>
      ) : null}
      {children}
    </>
  );
  const look = [styles.card, inList && styles.inList, wrong && styles.wrong, style];
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Touchable aria-label={label} onPress={onPress} style={look}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: space(3), padding: space(4), borderRadius: radius.card, backgroundColor: colors.card, ...shadow },
  inList: { marginHorizontal: space(4), marginVertical: space(1) },
  wrong: { borderWidth: 1, borderColor: colors.danger },
});
