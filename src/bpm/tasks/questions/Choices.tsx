import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import type { InputProps } from './kinds';
import { choose, recordedValue, tick } from './state';
import { type Option, showsPictures } from './types';

export function SingleChoice({ question, state, change }: InputProps) {
  const { data: options = [] } = question;
  // A choice that the backend proposes is shown, but counts only once the user chooses.
  const proposed = options.find(({ selected }) => selected);
  const isChosen = (option: Option) =>
    state.chosen.length ? state.chosen.includes(recordedValue(option)) : option === proposed;
  return (
    <>
      <Choices
        role="radio"
        options={options}
        hasPictures={showsPictures(question)}
        isChosen={isChosen}
        onPress={(option) => {
          if (!state.chosen.includes(recordedValue(option))) change((before) => choose(before, option));
        }}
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
      options={question.data ?? []}
      hasPictures={showsPictures(question)}
      isChosen={({ value, label }) => state.chosen.includes(value ?? label)}
      onPress={({ value, label }) => change((before) => tick(before, value ?? label))}
    />
  );
}

const icons = {
  radio: { true: 'checkmark-circle-outline', false: 'ellipse-outline' },
  checkbox: { true: 'checkbox-outline', false: 'square-outline' },
};

interface ChoicesProps {
  role: keyof typeof icons;
  options: readonly Option[];
  hasPictures: boolean;
  isChosen: (option: Option) => boolean;
  onPress: (option: Option) => void;
}

/** Wide buttons for the thumb: two short ones side by side, others below one another, pictures in a strip. */
function Choices({ role, options, hasPictures, isChosen, onPress }: ChoicesProps) {
  const { width } = useWindowDimensions();
  const isPair = options.length === 2 && options.every(({ label }) => label.length <= 12);
  const buttons = options.map((option) => {
    const chosen = isChosen(option);
    const ink = chosen ? colors.brand : colors.text;
    return (
      <Pressable
        key={option.label}
        role={role}
        aria-label={hasPictures ? `Picture ${options.indexOf(option) + 1}` : option.label}
        aria-checked={chosen}
        onPress={() => onPress(option)}
        style={[
          styles.choice,
          chosen && styles.chosen,
          isPair && styles.half,
          hasPictures && [styles.pictured, { width: width / 2.35 }],
        ]}
      >
        {hasPictures ? <Picture uri={option.label} style={styles.picture} /> : null}
        <Icon name={icons[role][`${chosen}`]} size={20} color={ink} />
        {hasPictures ? null : <Text style={[styles.label, chosen && styles.chosenLabel]}>{option.label}</Text>}
      </Pressable>
    );
  });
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

/** The ticket that the chosen answer proposes goes out with the answers, unless it is switched off. */
function TicketSwitch({ isOn, onChange }: { isOn: boolean; onChange: (isOn: boolean) => void }) {
  return (
    <Pressable
      role="switch"
      aria-label="Raise a ticket"
      aria-checked={isOn}
      onPress={() => onChange(!isOn)}
      style={styles.ticket}
    >
      <Icon name={isOn ? 'notifications' : 'notifications-off-outline'} color={isOn ? colors.brand : colors.textSoft} />
      <Text style={[styles.ticketText, isOn && styles.chosenLabel]}>
        {isOn ? 'A ticket will be raised' : 'No ticket will be raised'}
      </Text>
    </Pressable>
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
    borderWidth: 1.5,
    borderColor: colors.line,
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  chosen: { borderColor: colors.brand, backgroundColor: colors.brandSoft },
  label: { flexShrink: 1, color: colors.text, fontSize: FontSize.l },
  chosenLabel: { color: colors.brand, fontWeight: '500' },
  pictured: { height: 250, flexDirection: 'column', padding: space(2) },
  picture: { flex: 1, width: '100%', height: 'auto' },
  ticket: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(2) },
  ticketText: { flex: 1, color: colors.textSoft, fontSize: FontSize.m },
});
