import { FlashList, type FlashListRef } from '@shopify/flash-list';
import dayjs from 'dayjs';
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, space } from '@/core/theme';
import { type AgendaItems, type AgendaRow, agendaRows, dayKey } from './agendaDays';
import { Calendar } from './Calendar';

export interface AgendaProps<Item> {
  items: AgendaItems<Item>;
  renderItem: (item: Item) => ReactElement;
  keyOf: (item: Item) => string | number;
  /** Stands between the calendar and the days, such as the chips of a filter. */
  header?: ReactNode;
  /** Takes the place of the days, such as why there are none. */
  instead?: ReactNode;
}

/** A calendar, and under it what stands on the chosen day and after it. Opens today. */
export function Agenda<Item>({ items, renderItem, keyOf, header, instead }: AgendaProps<Item>) {
  const [chosen, setChosen] = useState(() => dayKey(dayjs()));
  const list = useRef<FlashListRef<AgendaRow<Item>>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day begins at its top
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [chosen]);

  return (
    <View style={styles.agenda}>
      <Calendar value={chosen} onChange={setChosen} countOn={(day) => items[day]?.length ?? 0} />
      {header ? <View style={styles.header}>{header}</View> : null}
      {instead ?? (
        <FlashList
          ref={list}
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
                return <Text style={styles.nothing}>{row.text}</Text>;
            }
          }}
          contentContainerStyle={styles.days}
        />
      )}
    </View>
  );
}

function DayLine({ day }: { day: string }) {
  const date = dayjs(day);
  return (
    <Text role="heading" style={styles.day}>
      {date.format('dddd, D MMMM')}
      {date.isSame(dayjs(), 'day') ? <Text style={styles.today}>{'  Today'}</Text> : null}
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
    color: colors.text,
    fontSize: FontSize.m,
    fontWeight: '600',
  },
  today: { color: colors.brand },
  nothing: { paddingHorizontal: space(4), paddingVertical: space(3), color: colors.textSoft, fontSize: FontSize.m },
});
