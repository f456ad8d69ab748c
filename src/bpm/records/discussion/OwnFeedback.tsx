import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark } from '@/core/forms/Option';
import { useUser } from '@/core/session/session';
import { colors, radius, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { SendRow } from './SendRow';
import { type FeedbackEntry, grades, ownEntry } from './thread';
import { type OwnEntry, sendEntry } from './writes';

interface OwnFeedbackProps {
  guid: string;
  entries: FeedbackEntry[];
  formType: OwnEntry['form_type'];
}

/** The user's grade and comment. They show what is saved until the user changes them, so a reload loses nothing. */
export function OwnFeedback({ guid, entries, formType }: OwnFeedbackProps) {
  const saved = ownEntry(entries, useUser().UserId);
  const [tapped, setTapped] = useState<number>();
  const [typed, setTyped] = useState<string>();
  const grade = tapped ?? saved.grade;
  const comments = typed ?? saved.comments;

  const send = (rating_value: number) => sendEntry(guid, { comments, rating_value, form_type: formType });

  const changeGrade = async (value: number) => {
    setTapped(value);
    if (!(await send(value))) setTapped((latest) => (latest === value ? undefined : latest));
  };

  return (
    <Card title="Grade the product">
      <View role="radiogroup" aria-label="Grade" style={styles.grades}>
        {grades.map(({ value, name }) => {
          const isChosen = value === grade;
          return (
            <Touchable
              key={value}
              role="radio"
              aria-label={name}
              aria-checked={isChosen}
              onPress={() => changeGrade(isChosen ? 0 : value)}
              style={[styles.grade, isChosen && styles.chosen]}
            >
              <CheckMark checked={isChosen} />
              <Text variant="title" tone={isChosen ? 'brand' : 'default'}>
                {name}
              </Text>
            </Touchable>
          );
        })}
      </View>
      <SendRow
        placeholder="Add a comment.."
        sendLabel="Send comment"
        value={comments}
        onChange={setTyped}
        onSend={() => send(grade)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  grades: { flexDirection: 'row', gap: space(2) },
  grade: { flex: 1, alignItems: 'center', gap: space(1), paddingVertical: space(2), borderRadius: radius.control },
  chosen: { backgroundColor: colors.brandSoft },
});
