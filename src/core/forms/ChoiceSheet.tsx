import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, space, touch } from '@/core/theme';
import { BottomSheet } from '@/core/widgets/BottomSheet';
import { Icon } from '@/core/widgets/Icon';

export interface ChoiceSheetProps<Id> {
  visible: boolean;
  onClose: () => void;
  title?: string;
  options: readonly { id: Id; name: string; icon?: string }[];
  /** What holds now; leave it out for a menu of actions. */
  value?: Id;
  /** Called after the sheet was told to close. */
  onPick: (id: Id) => void;
}

/** A few choices, one tap each. */
export function ChoiceSheet<Id extends string | number>({
  visible,
  onClose,
  title,
  options,
  value,
  onPick,
}: ChoiceSheetProps<Id>) {
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title}>
      <View role={value === undefined ? undefined : 'radiogroup'}>
        {options.map(({ id, name, icon }) => {
          const chosen = id === value;
          return (
            <Pressable
              key={id}
              role={value === undefined ? 'button' : 'radio'}
              aria-label={name}
              aria-checked={value === undefined ? undefined : chosen}
              onPress={() => {
                onClose();
                onPick(id);
              }}
              style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
            >
              {icon ? <Icon name={icon} size={22} color={chosen ? colors.brand : colors.textSoft} /> : null}
              <Text style={[styles.label, chosen && styles.chosen]}>{name}</Text>
              {chosen ? <Icon name="checkmark" size={22} color={colors.brand} /> : null}
            </Pressable>
          );
        })}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  choice: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingVertical: space(2),
  },
  pressed: { opacity: 0.5 },
  label: { flex: 1, color: colors.text, fontSize: FontSize.l },
  chosen: { color: colors.brand, fontWeight: '500' },
});
