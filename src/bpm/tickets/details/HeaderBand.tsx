import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { headerLines, kindName } from './texts';
import type { Ticket } from './ticketRecord';

/** The ticket's key facts, above the buttons of its panels. */
export function HeaderBand({ ticket, children }: { ticket: Ticket; children: ReactNode }) {
  return (
    <View style={styles.band}>
      <Text variant="title" tone="onBrand" selectable>
        {`${kindName(ticket.view)} Number : ${ticket.ticket_number}`}
      </Text>
      {headerLines(ticket).map(([label, value]) => (
        <Text key={label} tone="onBrandSoft">
          {label}
          <Text tone="onBrand" strong>
            {value}
          </Text>
        </Text>
      ))}
      <View style={styles.buttons}>{children}</View>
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
  buttons: { flexDirection: 'row', gap: space(2), marginTop: space(2) },
});
