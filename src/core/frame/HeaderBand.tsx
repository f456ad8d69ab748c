import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

export interface HeaderBandProps {
  title?: string;
  /** Each label brings its own colon and space. */
  facts: readonly (readonly [label: string, value: string])[];
  children?: ReactNode;
}

/** A record's key facts, continuing the header. It goes first in a scrolling `Screen`. */
export function HeaderBand({ title, facts, children }: HeaderBandProps) {
  return (
    <View style={styles.band}>
      {title ? (
        <Text variant="title" tone="onBrand" selectable>
          {title}
        </Text>
      ) : null}
      {facts.map(([label, value]) => (
        <Text key={label} tone="onBrandSoft">
          {label}
          <Text tone="onBrand" strong>
            {value}
          </Text>
        </Text>
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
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
