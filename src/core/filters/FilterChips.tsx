import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface Chip {
  id: string | number;
  label: string;
  /** Absent where this part of the filter can't be removed. */
  onRemove?: () => void;
}

/** What a list is filtered by; a tap removes that part of the filter. */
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
      {chips.map((chip) => (
        <ChipView key={chip.id} {...chip} />
      ))}
    </ScrollView>
  );
}

function ChipView({ label, onRemove }: Chip) {
  const chip = (
    <View style={styles.chip}>
      <Text style={styles.label} numberOfLines={1} maxFontSizeMultiplier={1.5}>
        {label}
      </Text>
      {onRemove ? <Icon name="close-circle-outline" size={18} color={colors.brand} /> : null}
    </View>
  );
  return onRemove ? (
    <Touchable aria-label={`Remove filter ${label}`} onPress={onRemove} style={styles.target}>
      {chip}
    </Touchable>
  ) : (
    <View style={styles.target}>{chip}</View>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginVertical: -space(1) },
  chips: { gap: space(2), paddingHorizontal: space(4) },
  target: { minHeight: touch.min, justifyContent: 'center' },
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
  label: { flexShrink: 1 },
});
