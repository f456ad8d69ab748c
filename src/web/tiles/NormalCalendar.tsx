import { Agenda } from '@/core/calendar/Agenda';
import { Screen } from '@/core/frame/Screen';
import { log } from '@/core/log';
import { Text } from '@/core/widgets/Text';

/** An agenda without entries. */
export function NormalCalendar() {
  return (
    <Screen title="Calendar">
      <Agenda<string>
        items={{}}
        keyOf={(entry) => entry}
        renderItem={(entry) => <Text>{entry}</Text>}
        onDayPress={({ isNewDay }) => {
          log('day pressed');
          if (isNewDay) log('day changed');
        }}
      />
    </Screen>
  );
}
