import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BandFact, HeaderBand } from '@/core/frame/HeaderBand';
import { colors, space } from '@/core/theme';
import { dateText } from '@/core/values/dates';
import { statusKey, statusTone } from '../status';
import type { PartyLine } from './details';

interface DocumentBandProps {
  createdDate?: string;
  amount: string;
  status?: number | null;
  parties?: readonly PartyLine[];
  /** `BandButton`s. */
  buttons?: ReactNode;
}

/** The top of a document's details. */
export function DocumentBand({ createdDate = '', amount, status, parties = [], buttons }: DocumentBandProps) {
  return (
    <HeaderBand buttons={buttons}>
      <BandFact label="Order placed on : " value={dateText(createdDate)} />
      <BandFact label="Order Amount : " value={amount} variant="figure" />
      <BandFact label="Status: " value={{ text: statusKey(status), tone: statusTone(status ?? 0) }} />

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
  parties: {
    gap: space(1),
    marginTop: space(2),
    paddingTop: space(3),
    borderTopWidth: 1,
    borderTopColor: colors.onBrandWash,
  },
});
