import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { colors, FontSize, radius, shadow, space } from '@/core/theme';

export interface CardProps {
  title?: string;
  onPress?: () => void;
  /** Something in the card still has to be put right. */
  wrong?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Card({ title, onPress, wrong = false, style, children }: CardProps) {
  const content = (
    <>
      {title ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {children}
    </>
  );
  const look = [styles.card, wrong && styles.wrong, style];
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [look, pressed && styles.pressed]}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: space(3), padding: space(4), borderRadius: radius.card, backgroundColor: colors.card, ...shadow },
  wrong: { borderWidth: 1, borderColor: colors.danger },
  pressed: { opacity: 0.7 },
  title: { color: colors.text, fontSize: FontSize.l, fontWeight: '500' },
});
