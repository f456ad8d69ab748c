import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { Text, type TextProps } from '@/core/widgets/Text';
import type { PartyLine } from './details';

interface DocumentBandProps {
  createdDate?: string;
  amount: string;
  status: string;
  parties?: readonly PartyLine[];
}

/** The top of a document's details, continuing the header's colour. */
export function DocumentBand({ createdDate = '', amount, status, parties = [] }: DocumentBandProps) {
  return (
    <View style={styles.band}>
      <Fact label="Order placed on :" value={formatDateTimeF('date', createdDate, 'DD/MM/YYYY')} />
      <Fact label="Order Amount :" value={amount} variant="figure" />
      <Fact label="Status:" value={status} />
      {parties.length > 0 ? (
        <View style={styles.parties}>
          {parties.map(([label, name]) => (
            <Fact key={label} label={label} value={name} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

function Fact({ label, value, variant }: { label: string; value?: string | null; variant?: TextProps['variant'] }) {
  return (
    <Text tone="onBrandSoft">
      {label}{' '}
      <Text variant={variant} tone="onBrand" strong>
        {value}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  band: { gap: space(1), padding: space(4), paddingTop: space(1), backgroundColor: colors.brand },
  parties: {
    gap: space(1),
    marginTop: space(2),
    paddingTop: space(3),
    borderTopWidth: 1,
    borderTopColor: colors.onBrandWash,
  },
});
