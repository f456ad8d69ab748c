import { Pressable, StyleSheet, Text } from 'react-native';
import { colors, FontSize, space, touch } from '@/core/theme';
import { BottomSheet } from './BottomSheet';
import { Icon } from './Icon';

export interface Choice<Id> {
  id: Id;
  label: string;
  icon?: string;
}

export interface ChoiceSheetProps<Id> {
  visible: boolean;
  onClose: () => void;
  title?: string;
  choices: readonly Choice<Id>[];
  /** The choice that holds now; leave it out for a menu of actions. */
  selected?: Id;
  /** Called after the sheet was told to close. */
  onPick: (id: Id) => void;
}

/** A few choices, one tap each. */
export function ChoiceSheet<Id extends string | number>({
  visible,
  onClose,
  title,
  choices,
  selected,
  onPick,
}: ChoiceSheetProps<Id>) {
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title}>
      {choices.map(({ id, label, icon }) => {
        const chosen = id === selected;
        return (
          <Pressable
            key={id}
            role="button"
            aria-label={label}
            aria-selected={chosen}
            onPress={() => {
              onClose();
              onPick(id);
            }}
            style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
          >
            {icon ? <Icon name={icon} size={22} color={chosen ? colors.brand : colors.textSoft} /> : null}
            <Text style={[styles.label, chosen && styles.chosen]}>{label}</Text>
            {chosen ? <Icon name="checkmark" size={22} color={colors.brand} /> : null}
          </Pressable>
        );
      })}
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
