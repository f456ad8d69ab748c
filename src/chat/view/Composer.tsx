import { type ReactNode, type SetStateAction, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { colors, growsWithText, noFocusRing, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { inputText } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

export interface ComposerProps {
  /** Resolves with false when the message was not sent, which puts its text back. */
  onSend: (text: string) => Promise<boolean>;
  /** At the left end of the bar. */
  actions?: ReactNode;
}

const placeholder = 'Type a message...';

/** The input bar of a chat. */
export function Composer({ onSend, actions }: ComposerProps) {
  const [draft, setDraft] = useState('');
  const text = draft.trim();
  const isTaken = useRef(false);

  function edit(update: SetStateAction<string>) {
    isTaken.current = false;
    setDraft(update);
  }

  async function send() {
    // On a busy phone, a second tap can arrive before the emptied draft has rendered.
    if (isTaken.current) return;
    isTaken.current = true;
    setDraft('');
    if (!(await onSend(text))) edit((typedSince) => (typedSince ? `${text}\n${typedSince}` : text));
  }

  return (
    <View style={styles.bar}>
      <View style={styles.field}>
        {actions}
        <TextInput
          multiline
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.textSoft}
          value={draft}
          onChangeText={edit}
          underlineColorAndroid="transparent"
          style={[styles.input, !actions && styles.alone]}
        />
      </View>
      <Touchable aria-label="Send" disabled={!text} onPress={send} style={[styles.send, !text && styles.idle]}>
        <Icon name="send" size={20} color={colors.onBrand} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: space(2), margin: -space(1) },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderRadius: touch.min / 2,
    backgroundColor: colors.field,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: touch.min,
    maxHeight: 120,
    paddingVertical: space(3),
    paddingLeft: 0,
    paddingRight: space(4),
    textAlignVertical: 'center',
    ...inputText,
    ...growsWithText,
    ...noFocusRing,
  },
  alone: { paddingLeft: space(4) },
  send: {
    width: touch.min,
    height: touch.min,
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 2,
    borderRadius: touch.min / 2,
    backgroundColor: colors.brand,
  },
  idle: { opacity: 0.4 },
});
