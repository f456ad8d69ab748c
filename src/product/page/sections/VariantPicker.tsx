import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { useTint } from '@/core/widgets/tint';
import { isSize } from '../../orderGrid/matrix';
import type { SectionProps } from '../page';
import type { ProductVariantEntry } from '../product';
import { attributesOf, isAmong, isColour } from '../variants';

interface VariantPickerProps extends SectionProps {
  /** A swatch's fill. By default the value is read as a colour name. */
  fillOf?: (option: ProductVariantEntry) => string;
  /** Shown beside the size's name. */
  sizeChart?: ReactNode;
}

const byName = ({ value }: ProductVariantEntry) => value.toLowerCase();

/** One row of values for each attribute: swatches for the colour, chips for the others. */
export function VariantPicker({ page, fillOf = byName, sizeChart }: VariantPickerProps) {
  const { product, choices, variant, onChoose } = page;
  const attributes = attributesOf(product.available_variants);
  if (attributes.length === 0) return null;
  const isStale = variant?.attributes.some((own) => !isAmong(choices, own));

  return (
    <Card>
      {attributes.map(({ name, options }) => (
        <View key={name} style={styles.attribute}>
          <View style={styles.title}>
            <Text tone="soft" strong style={styles.name}>
              {name.toUpperCase()}
            </Text>
            {isSize(name) ? sizeChart : null}
          </View>
          <View role="radiogroup" aria-label={name} style={styles.options}>
            {options.map((option) => {
              const look = { value: option.value, isChosen: isAmong(choices, option) };
              return (
                <Touchable
                  key={option.value}
                  role="radio"
                  aria-label={option.value}
                  aria-checked={look.isChosen}
                  onPress={() => onChoose(option)}
                  style={styles.option}
                >
                  {isColour(name) ? <Swatch {...look} fill={fillOf(option)} /> : <Chip {...look} />}
                </Touchable>
              );
            })}
          </View>
        </View>
      ))}
      {isStale ? (
        <Text role="status" tone="warning">
          This combination doesn't exist. Stock and price are those of {variant?.the_sku}.
        </Text>
      ) : null}
    </Card>
  );
}

type Look = { value: string; isChosen: boolean };

function Swatch({ value, isChosen, fill }: Look & { fill: string }) {
  const { color, ink } = useTint();
  return (
    <View style={styles.swatch}>
      <View style={[styles.ring, isChosen && [styles.chosenRing, { borderColor: color }]]}>
        <View style={[styles.fill, { backgroundColor: fill || 'transparent' }]} />
      </View>
      <Text variant="caption" tone="soft" style={[styles.pill, isChosen && { backgroundColor: color, color: ink }]}>
        {value}
      </Text>
    </View>
  );
}

function Chip({ value, isChosen }: Look) {
  const { color, ink } = useTint();
  return (
    <View style={[styles.chip, isChosen && { borderColor: color, backgroundColor: color }]}>
      <Text variant="title" tone="brand" style={isChosen && { color: ink }}>
        {value}
      </Text>
    </View>
  );
}

const round = touch.min / 2;

const styles = StyleSheet.create({
  attribute: { gap: space(3) },
  title: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2) },
  option: { minWidth: 52, maxWidth: '100%' },
  swatch: { alignItems: 'center', gap: space(1) },
  ring: { width: touch.min, height: touch.min, borderRadius: round },
  chosenRing: { padding: 3, borderWidth: 2 },
  fill: { flex: 1, borderRadius: round, borderWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
  pill: { overflow: 'hidden', paddingHorizontal: space(2), paddingVertical: 2, borderRadius: radius.chip },
  chip: {
    minHeight: touch.min,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space(3),
    borderRadius: radius.control,
    borderWidth: 1,
    borderColor: colors.border,
  },
});
