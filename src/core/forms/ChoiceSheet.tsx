import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { colors, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { useTint } from '@/core/widgets/tint';

interface ChoiceSheetProps<Id> {
  visible: boolean;
  onClose: () => void;
  title?: string;
  options: readonly { id: Id; name: string; icon?: string }[];
  /** The current value; omit it for a menu of actions. */
  value?: Id;
  /** Called after `onClose`. */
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
  const { text } = useTint();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title}>
      <View role={value === undefined ? undefined : 'radiogroup'}>
        {options.map(({ id, name, icon }) => {
          const chosen = id === value;
          return (
            <Touchable
              key={id}
              role={value === undefined ? 'button' : 'radio'}
              aria-label={name}
              aria-checked={value === undefined ? undefined : chosen}
              onPress={() => {
                onClose();
                onPick(id);
              }}
              style={styles.choice}
            >
              {icon ? <Icon name={icon} size={22} color={chosen ? text : colors.textSoft} /> : null}
              <Text variant={chosen ? 'title' : 'large'} style={[styles.label, chosen && { color: text }]}>
                {name}
              </Text>
              {chosen ? <Icon name="checkmark" size={22} color={text} /> : null}
            </Touchable>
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
  label: { flex: 1 },
});
