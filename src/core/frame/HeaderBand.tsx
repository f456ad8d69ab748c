import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Badge, type BadgeProps } from '@/core/widgets/Badge';
import { Text, type TextProps } from '@/core/widgets/Text';

interface HeaderBandProps {
  title?: string;
  /** Each label brings its own colon and space. */
  facts?: readonly (readonly [label: string, value: string | BadgeProps])[];
  children?: ReactNode;
  /** `BandButton`s, in a row at the bottom. */
  buttons?: ReactNode;
}

/** A record's key facts, continuing the header. It goes first in a scrolling `Screen`. */
export function HeaderBand({ title, facts = [], children, buttons }: HeaderBandProps) {
  return (
    <View style={styles.band}>
      {title ? (
        <Text variant="title" tone="onBrand" selectable>
          {title}
        </Text>
      ) : null}
      {facts.map(([label, value]) => (
        <BandFact key={label} label={label} value={value} />
      ))}
      {children}
      {buttons ? <View style={styles.buttons}>{buttons}</View> : null}
    </View>
  );
}

interface BandFactProps {
  label: string;
  /** A text, or a status as a pill. */
  value?: string | BadgeProps | null;
  variant?: TextProps['variant'];
}

/** One labelled value on the brand colour. */
export function BandFact({ label, value, variant }: BandFactProps) {
  if (value && typeof value === 'object') {
    return (
      <View style={styles.status}>
        <Text tone="onBrandSoft">{label}</Text>
        {value.text ? <Badge {...value} /> : null}
      </View>
    );
  }
  return (
    <Text tone="onBrandSoft">
      {label}
      <Text variant={variant} tone="onBrand" strong>
        {value}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2), marginTop: space(2) },
  status: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space(1) },
  /** Reaches over the page's padding, to join the title bar. */
  band: {
    gap: space(1),
    margin: -space(4),
    marginBottom: 0,
    padding: space(4),
    paddingTop: space(2),
    backgroundColor: colors.brand,
  },
});
