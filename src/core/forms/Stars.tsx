import { StyleSheet, View } from 'react-native';
import { colors, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Touchable } from '@/core/widgets/Touchable';

const grades = [1, 2, 3, 4, 5] as const;

interface StarsProps {
  /** 0 to 5. */
  value: number;
  onChange: (value: number) => void;
}

/** A rating of one to five stars. */
export function Stars({ value, onChange }: StarsProps) {
  return (
    <View role="radiogroup" aria-label="Rating" style={styles.row}>
      {grades.map((grade) => (
        <Touchable
          key={grade}
          role="radio"
          aria-label={grade === 1 ? '1 star' : `${grade} stars`}
          aria-checked={grade === value}
          onPress={() => onChange(grade)}
          style={styles.star}
        >
          <Icon name={grade <= value ? 'star' : 'star-outline'} size={35} color={colors.star} />
        </Touchable>
      ))}
    </View>
  );
}

/** A small read-only rating. */
export function StarRating({ value }: { value: number }) {
  return (
    <View role="img" aria-label={`${Math.trunc(value)} of 5 stars`} style={styles.rating}>
      {grades.map((grade) =>
        grade <= value ? (
          <Icon key={grade} name="star" size={14} color={colors.star} />
        ) : (
          <Icon key={grade} name="star-outline" size={14} color={colors.border} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  rating: { flexDirection: 'row', gap: 2 },
  star: { minWidth: touch.min, minHeight: touch.min, alignItems: 'center', justifyContent: 'center' },
});
