import { ThankYouScreen } from '@/core/frame/ThankYouScreen';
import { go, type ScreenProps } from '@/core/navigation/navigation';

/** Takes the place of the ticket form, so going back leads to the form's opener. */
export function TicketRaised({ navigation, route }: ScreenProps<'BPMThanq'>) {
  const { dataSource, ticketViewType } = route.params;
  const { guid_id, row_id, common_name } = dataSource;
  return (
    <ThankYouScreen
      headline="Ticket raised successfully!!"
      number={{ caption: 'Your ticket no is:', text: common_name }}
      main={{
        title: 'Add details',
        onPress: () => go('BPMTicketDetails', { params: { guid_id, row_id, ticketViewType } }),
      }}
      links={[{ title: 'Go back to dashboard', onPress: () => navigation.goBack() }]}
    />
  );
}
