import dayjs from 'dayjs';
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { readDate } from '@/core/values/dates';
import { useToday } from '@/core/values/useToday';
import { Text } from '@/core/widgets/Text';
import { FlashList } from '@/platform/ui/FlashList';
import { type AgendaItems, agendaRows, dayKey } from './agendaDays';
import { Calendar } from './Calendar';

interface AgendaProps<Item> {
  items: AgendaItems<Item>;
  renderItem: (item: Item) => ReactElement;
  keyOf: (item: Item) => string | number;
  /** Rendered between the calendar and the days, such as the chips of a filter. */
  header?: ReactNode;
  /** Replaces the days, for example with an empty state. */
  instead?: ReactNode;
  onDayPress?: (press: { isNewDay: boolean }) => void;
}

/** A calendar above the items of the selected day and the following ones. Starts at today. */
export function Agenda<Item>({ items, renderItem, keyOf, header, instead, onDayPress }: AgendaProps<Item>) {
  const [chosen, setChosen] = useState(() => dayKey(dayjs()));

  const choose = (day: string) => {
    setChosen(day);
    onDayPress?.({ isNewDay: day !== chosen });
  };

  return (
    <View style={styles.agenda}>
      <Calendar value={chosen} onChange={choose} countOn={(day) => items[day]?.length} />
      {header ? <View style={styles.header}>{header}</View> : null}
      {instead ?? (
        <FlashList
          // Each day starts at the top. The same list would stay at the rows that were on screen.
          key={chosen}
          data={agendaRows(items, chosen)}
          getItemType={({ kind }) => kind}
          keyExtractor={(row) => `${row.day} ${row.kind === 'item' ? keyOf(row.item) : row.kind}`}
          renderItem={({ item: row }) => {
            switch (row.kind) {
              case 'day':
                return <DayLine day={row.day} />;
              case 'item':
                return renderItem(row.item);
              default:
                return (
                  <Text tone="soft" style={styles.nothing}>
                    {row.text}
                  </Text>
                );
            }
          }}
          contentContainerStyle={styles.days}
        />
      )}
    </View>
  );
}

function DayLine({ day }: { day: string }) {
  const date = readDate(day);
  return (
    <Text role="heading" strong style={styles.day}>
      {date.format('dddd, D MMMM')}
      {date.isSame(useToday(), 'day') ? (
        <Text variant="inherit" tone="brand">
          {'  Today'}
        </Text>
      ) : null}
    </Text>
  );
}

const styles = StyleSheet.create({
  agenda: { flex: 1 },
  header: { paddingTop: space(2) },
  days: { paddingVertical: space(2) },
  day: {
    paddingHorizontal: space(4),
    paddingTop: space(3),
    paddingBottom: space(1),
  },
  nothing: { paddingHorizontal: space(4), paddingVertical: space(3) },
});
