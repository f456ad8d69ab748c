import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BandFact, HeaderBand } from '@/core/frame/HeaderBand';
import { colors, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { statusKey, statusTone } from '../status';
import type { PartyLine } from './details';

interface DocumentBandProps {
  createdDate?: string;
  amount: string;
  status?: number | null;
  parties?: readonly PartyLine[];
  /** Rendered at the right of the facts. */
  buttons?: ReactNode;
}

/** The top of a document's details. */
export function DocumentBand({ createdDate = '', amount, status, parties = [], buttons }: DocumentBandProps) {
  return (
    <HeaderBand>
      <View style={styles.top}>
        <View style={styles.facts}>
          <BandFact label="Order placed on : " value={formatDateTimeF('date', createdDate, 'DD/MM/YYYY')} />
          <BandFact label="Order Amount : " value={amount} variant="figure" />
          <BandFact label="Status: " value={{ text: statusKey(status), tone: statusTone(status ?? 0) }} />
        </View>
        {buttons}
      </View>
      {parties.length > 0 ? (
        <View style={styles.parties}>
          {parties.map(([label, name]) => (
            <BandFact key={label} label={`${label} `} value={name} />
          ))}
        </View>
      ) : null}
    </HeaderBand>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  facts: { flex: 1, gap: space(1) },
  parties: {
    gap: space(1),
    marginTop: space(2),
    paddingTop: space(3),
    borderTopWidth: 1,
    borderTopColor: colors.onBrandWash,
  },
});
