import type { Dayjs } from 'dayjs';
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { colors, divider, space, touch } from '@/core/theme';
import { readDate } from '@/core/values/dates';
import { useToday } from '@/core/values/useToday';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { dayKey, shownWeeks, turned } from './agendaDays';

interface CalendarProps {
  /** "YYYY-MM-DD" */
  value: string;
  onChange: (day: string) => void;
  /** The number of items on a day, if it is known; days with any get a dot. */
  countOn: (day: string) => number | undefined;
}

/** A week that expands to its month, paged by arrows or a swipe. */
export function Calendar({ value, onChange, countOn }: CalendarProps) {
  const [around, setAround] = useState(() => readDate(value));
  const [isOpen, setOpen] = useState(false);
  const touchedAt = useRef(0);
  const today = dayKey(useToday());

  const turn = (direction: 1 | -1) => setAround(turned(around, direction, isOpen) ?? around);
  const choose = (day: Dayjs) => {
    setAround(day);
    onChange(dayKey(day));
  };
  const endSwipe = (event: GestureResponderEvent) => {
    const distance = touchX(event) - touchedAt.current;
    if (Math.abs(distance) > swipe) turn(distance < 0 ? 1 : -1);
  };

  const unit = isOpen ? 'month' : 'week';
  const weeks = shownWeeks(around, isOpen);
  return (
    <View style={styles.calendar}>
      <View style={styles.top}>
        <IconButton icon="chevron-back" label={`Previous ${unit}`} color={colors.brand} onPress={() => turn(-1)} />
        <Text role="heading" variant="title">
          {around.format('MMMM YYYY')}
        </Text>
        <IconButton icon="chevron-forward" label={`Next ${unit}`} color={colors.brand} onPress={() => turn(1)} />
      </View>
      <View style={styles.week}>
        {weeks[0]?.map((day) => (
          <Text key={day.day()} variant="caption" tone="soft" center style={styles.weekday} maxFontSizeMultiplier={1.3}>
            {day.format('ddd')}
          </Text>
        ))}
      </View>
      <View
        onTouchStart={(event) => {
          touchedAt.current = touchX(event);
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
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.knob}>
        <Text tone="brand" strong>
          {isOpen ? 'Fewer dates' : 'More dates'}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={colors.brand} />
      </Touchable>
    </View>
  );
}

/** The minimum swipe distance, in points. */
const swipe = 90;

/** In the browser only the touch carries the position, not the event. */
const touchX = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.changedTouches[0]?.pageX ?? 0;

interface DayProps {
  date: Dayjs;
  count: number | undefined;
  isChosen: boolean;
  isToday: boolean;
  isFaint: boolean;
  onPress: () => void;
}

function Day({ date, count, isChosen, isToday, isFaint, onPress }: DayProps) {
  const name = date.format('D MMMM YYYY');
  const tone = isToday ? 'brand' : isFaint ? 'soft' : 'default';
  return (
    <Touchable
      aria-label={count === undefined ? name : `${name}, ${count}`}
      // Not `aria-selected`, which browsers don't allow on a button.
      accessibilityState={{ selected: isChosen }}
      aria-pressed={isChosen}
      onPress={onPress}
      style={styles.day}
    >
      <View style={[styles.circle, isChosen && styles.chosen]}>
        <Text tone={isChosen ? 'onBrand' : tone} strong={isToday} maxFontSizeMultiplier={1.3}>
          {date.date()}
        </Text>
      </View>
      <View style={[styles.dot, Boolean(count) && styles.marked]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  calendar: {
    paddingHorizontal: space(2),
    backgroundColor: colors.card,
    ...divider.bottom,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  week: { flexDirection: 'row' },
  weekday: { flex: 1 },
  day: { flex: 1, minHeight: touch.min + space(1), alignItems: 'center', justifyContent: 'center', gap: 2 },
  circle: { minWidth: 34, minHeight: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 17 },
  chosen: { backgroundColor: colors.brand },
  dot: { width: 5, height: 5, borderRadius: 3 },
  marked: { backgroundColor: colors.brand },
  knob: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(1) },
});
