import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { InputProps } from './kinds';
import { type Option, showsPictures } from './question';
import { choose, isChosen, tick } from './state';

export function SingleChoice({ question, state, change }: InputProps) {
  // A preselected option is shown, but counts only once the user chooses.
  const preselected = question.data.find(({ selected }) => selected);
  return (
    <>
      <Choices
        role="radio"
        options={question.data}
        hasPictures={showsPictures(question)}
        isChecked={(option) => (state.chosen.length ? isChosen(state, option) : option === preselected)}
        onPress={(option) => change((before) => (isChosen(before, option) ? {} : choose(before, option)))}
      />
      {state.ticket ? (
        <TicketSwitch isOn={state.raisesTicket} onChange={(raisesTicket) => change({ raisesTicket })} />
      ) : null}
    </>
  );
}

export function MultipleChoice({ question, state, change }: InputProps) {
  return (
    <Choices
      role="checkbox"
      options={question.data}
      hasPictures={showsPictures(question)}
      isChecked={(option) => isChosen(state, option)}
      onPress={(option) => change((before) => tick(before, option))}
    />
  );
}

const icons = {
  radio: { true: 'checkmark-circle', false: 'ellipse-outline' },
  checkbox: { true: 'checkbox', false: 'square-outline' },
};

interface ChoicesProps {
  role: keyof typeof icons;
  options: readonly Option[];
  hasPictures: boolean;
  isChecked: (option: Option) => boolean;
  onPress: (option: Option) => void;
}

/** Wide buttons for the thumb: two short ones side by side, others below one another, pictures in a strip. */
function Choices({ role, options, hasPictures, isChecked, onPress }: ChoicesProps) {
  const isPair = options.length === 2 && options.every(({ label }) => label.length <= 12);
  const buttons = options.map((option, index) => (
    <Choice
      key={option.label}
      role={role}
      option={option}
      pictureNumber={hasPictures ? index + 1 : undefined}
      isHalf={isPair}
      isChecked={isChecked(option)}
      onPress={onPress}
    />
  ));
  const group = role === 'radio' ? 'radiogroup' : 'group';
  return hasPictures ? (
    <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.row} role={group}>
      {buttons}
    </ScrollView>
  ) : (
    <View role={group} style={isPair ? styles.row : styles.column}>
      {buttons}
    </View>
  );
}

interface ChoiceProps extends Pick<ChoicesProps, 'role' | 'onPress'> {
  option: Option;
  /** Set where the option's label is the URL of a picture. */
  pictureNumber?: number;
  isHalf: boolean;
  isChecked: boolean;
}

/** A component of its own, so that a tap re-renders only the options that it changes. */
function Choice({ role, option, pictureNumber, isHalf, isChecked, onPress }: ChoiceProps) {
  const { width } = useWindowDimensions();
  return (
    <Touchable
      role={role}
      aria-label={pictureNumber ? `Picture ${pictureNumber}` : option.label}
      aria-checked={isChecked}
      onPress={() => onPress(option)}
      style={[
        styles.choice,
        isChecked && styles.chosen,
        isHalf && styles.half,
        pictureNumber ? [styles.pictured, { width: width / 2.35 }] : null,
      ]}
    >
      {pictureNumber ? <Picture uri={option.label} style={styles.picture} /> : null}
      <Icon name={icons[role][`${isChecked}`]} size={20} color={isChecked ? colors.brand : colors.textSoft} />
      {pictureNumber ? null : (
        <Text variant={isChecked ? 'title' : 'large'} tone={isChecked ? 'brand' : 'default'} style={styles.label}>
          {option.label}
        </Text>
      )}
    </Touchable>
  );
}

/** The ticket that the chosen option proposes is sent with the answers, unless it is switched off. */
function TicketSwitch({ isOn, onChange }: { isOn: boolean; onChange: (isOn: boolean) => void }) {
  return (
    <Touchable
      role="switch"
      aria-label="Raise a ticket"
      aria-checked={isOn}
      onPress={() => onChange(!isOn)}
      style={styles.ticket}
    >
      <Icon name={isOn ? 'notifications' : 'notifications-off-outline'} color={isOn ? colors.brand : colors.textSoft} />
      <Text tone={isOn ? 'brand' : 'soft'} style={styles.label}>
        {isOn ? 'A ticket will be raised' : 'No ticket will be raised'}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(3) },
  column: { gap: space(2) },
  half: { flex: 1, justifyContent: 'center' },
  choice: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(3),
    paddingVertical: space(2),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  chosen: { borderColor: colors.brand, backgroundColor: colors.brandSoft },
  label: { flexShrink: 1 },
  pictured: { height: 250, flexDirection: 'column', padding: space(2) },
  picture: { flex: 1, width: '100%', height: 'auto' },
  ticket: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
