import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderBand } from '@/core/frame/HeaderBand';
import { space } from '@/core/theme';
import { headerLines, kindName } from './texts';
import type { Ticket } from './ticketRecord';

/** The ticket's key facts, above the buttons of its panels. */
export function TicketBand({ ticket, children }: { ticket: Ticket; children: ReactNode }) {
  return (
    <HeaderBand title={`${kindName(ticket.view)} Number : ${ticket.ticket_number}`} facts={headerLines(ticket)}>
      <View style={styles.buttons}>{children}</View>
    </HeaderBand>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: space(2), marginTop: space(2) } });
