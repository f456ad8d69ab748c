import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';

export interface Chip {
  id: string | number;
  label: string;
  /** Absent where this part of the filter can't be taken away. */
  onRemove?: () => void;
}

/** What a list is filtered by; a tap takes a part of the filter away. */
export function FilterChips({ chips }: { chips: readonly Chip[] }) {
  if (chips.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      {chips.map(({ id, label, onRemove }) => (
        <Pressable
          key={id}
          role={onRemove ? 'button' : undefined}
          aria-label={onRemove ? `Remove filter ${label}` : label}
          disabled={!onRemove}
          onPress={onRemove}
          style={({ pressed }) => [styles.reach, pressed && styles.pressed]}
        >
          <View style={styles.chip}>
            <Text style={styles.label} numberOfLines={1} maxFontSizeMultiplier={1.5}>
              {label}
            </Text>
            {onRemove ? <Icon name="close-circle-outline" size={18} color={colors.accent} /> : null}
          </View>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginVertical: -space(1) },
  chips: { gap: space(2), paddingHorizontal: space(4) },
  reach: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  chip: {
    maxWidth: 260,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingHorizontal: space(3),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.chip,
    backgroundColor: colors.card,
  },
  label: { flexShrink: 1, color: colors.text, fontSize: FontSize.m },
});
