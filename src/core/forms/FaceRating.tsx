import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { accessibleName, type FieldProps, FormField } from './FormField';

const faces = [
  { rate: 1, name: 'Very bad', icon: 'emoticon-angry', color: colors.danger },
  { rate: 2, name: 'Bad', icon: 'emoticon-sad', color: colors.warning },
  { rate: 3, name: 'Good', icon: 'emoticon-neutral', color: colors.star },
  { rate: 4, name: 'Very good', icon: 'emoticon-happy', color: colors.goodText },
  { rate: 5, name: 'Excellent', icon: 'emoticon-excited', color: colors.goodText },
];

export interface FaceRatingProps extends FieldProps {
  /** 1 to 5; 0 selects none. */
  value: number;
  onChange: (rate: number) => void;
}

/** A customer's rating, as five faces. */
export function FaceRating({ value, onChange, ...field }: FaceRatingProps) {
  return (
    <FormField {...field}>
      <View role="radiogroup" aria-label={accessibleName(field)} style={styles.row}>
        {faces.map(({ rate, name, icon, color }) => {
          const checked = rate === value;
          return (
            <Touchable
              key={rate}
              role="radio"
              aria-label={name}
              aria-checked={checked}
              onPress={() => onChange(rate)}
              style={[styles.face, checked && styles.checked]}
            >
              <Icon family="MaterialCommunityIcons" name={checked ? icon : `${icon}-outline`} size={35} color={color} />
              <Text variant="caption" tone={checked ? 'brand' : 'soft'} center>
                {name}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  face: { flex: 1, alignItems: 'center', gap: space(1), paddingVertical: space(2), borderRadius: radius.control },
  checked: { backgroundColor: colors.brandSoft },
});
