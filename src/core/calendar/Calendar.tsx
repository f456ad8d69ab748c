import dayjs, { type Dayjs } from 'dayjs';
import { useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { dayKey, shownWeeks, turned } from './agendaDays';

export interface CalendarProps {
  /** "YYYY-MM-DD" */
  value: string;
  onChange: (day: string) => void;
  /** How much stands on a day; marks it. */
  countOn: (day: string) => number;
}

/** A week that opens into its month. Turned by its arrows or a swipe. */
export function Calendar({ value, onChange, countOn }: CalendarProps) {
  const [around, setAround] = useState(() => dayjs(value));
  const [isOpen, setOpen] = useState(false);
  const touchedAt = useRef(0);
  const today = dayKey(dayjs());

  const turn = (direction: 1 | -1) => setAround(turned(around, direction, isOpen) ?? around);
  const choose = (day: Dayjs) => {
    setAround(day);
    onChange(dayKey(day));
  };
  const endSwipe = (event: GestureResponderEvent) => {
    const way = placeOf(event) - touchedAt.current;
    if (Math.abs(way) > swipe) turn(way < 0 ? 1 : -1);
  };

  const unit = isOpen ? 'month' : 'week';
  const weeks = shownWeeks(around, isOpen);
  return (
    <View style={styles.calendar}>
      <View style={styles.top}>
        <IconButton icon="chevron-back" label={`Previous ${unit}`} color={colors.brand} onPress={() => turn(-1)} />
        <Text role="heading" style={styles.month}>
          {around.format('MMMM YYYY')}
        </Text>
        <IconButton icon="chevron-forward" label={`Next ${unit}`} color={colors.brand} onPress={() => turn(1)} />
      </View>
      <View style={styles.week}>
        {weeks[0]?.map((day) => (
          <Text key={day.day()} style={styles.weekday} maxFontSizeMultiplier={1.3}>
            {day.format('ddd')}
          </Text>
        ))}
      </View>
      <View
        onTouchStart={(event) => {
          touchedAt.current = placeOf(event);
        }}
        onTouchEnd={endSwipe}
      >
        {weeks.map((days) => (
          <View key={days[0]?.valueOf()} style={styles.week}>
            {days.map((day) => (
              <Day
                key={day.day()}
                date={day}
                count={countOn(dayKey(day))}
                isChosen={dayKey(day) === value}
                isToday={dayKey(day) === today}
                isFaint={isOpen && !day.isSame(around, 'month')}
                onPress={() => choose(day)}
              />
            ))}
          </View>
        ))}
      </View>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [styles.knob, pressed && styles.pressed]}
      >
        <Text style={styles.knobText}>{isOpen ? 'Fewer dates' : 'More dates'}</Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={colors.brand} />
      </Pressable>
    </View>
  );
}

/** Points that a finger has to move. */
const swipe = 90;

/** The browser tells the place only with the single touch. */
const placeOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.changedTouches[0]?.pageX ?? 0;

interface DayProps {
  date: Dayjs;
  count: number;
  isChosen: boolean;
  isToday: boolean;
  isFaint: boolean;
  onPress: () => void;
}

function Day({ date, count, isChosen, isToday, isFaint, onPress }: DayProps) {
  return (
    <Pressable
      role="button"
      aria-label={`${date.format('D MMMM YYYY')}, ${count}`}
      aria-selected={isChosen}
      onPress={onPress}
      style={({ pressed }) => [styles.day, pressed && styles.pressed]}
    >
      <View style={[styles.circle, isChosen && styles.chosen]}>
        <Text
          style={[
            styles.number,
            isFaint && styles.faint,
            isToday && styles.today,
            isChosen && { color: colors.onBrand },
          ]}
          maxFontSizeMultiplier={1.3}
        >
          {date.date()}
        </Text>
      </View>
      <View style={[styles.dot, count > 0 && styles.marked]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  calendar: {
    paddingHorizontal: space(2),
    backgroundColor: colors.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  month: { color: colors.text, fontSize: FontSize.l, fontWeight: '500' },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, color: colors.textSoft, fontSize: FontSize.s, textAlign: 'center' },
  day: { flex: 1, minHeight: touch.min + space(1), alignItems: 'center', justifyContent: 'center', gap: 2 },
  circle: { minWidth: 34, minHeight: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 17 },
  chosen: { backgroundColor: colors.brand },
  number: { color: colors.text, fontSize: FontSize.m },
  faint: { color: colors.textSoft, opacity: 0.6 },
  today: { color: colors.brand, fontWeight: 'bold' },
  dot: { width: 5, height: 5, borderRadius: 3 },
  marked: { backgroundColor: colors.accent },
  knob: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(1) },
  pressed: { opacity: 0.5 },
  knobText: { color: colors.brand, fontSize: FontSize.m, fontWeight: '500' },
});
