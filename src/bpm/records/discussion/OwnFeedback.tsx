import { useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { CheckMark } from '@/core/forms/Option';
import { Scale } from '@/core/forms/Scale';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import { useUser } from '@/core/session/session';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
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
  const { busy, submit } = useSubmit();
  const markSaved = useUnsavedEntries(comments, busy);

  const send = async (rating_value: number) => {
    const isDone = await sendEntry(guid, { comments, rating_value, form_type: formType });
    if (isDone) markSaved(comments);
    return isDone;
  };

  const changeGrade = async (value: number) => {
    setTapped(value);
    if (!(await send(value))) setTapped((latest) => (latest === value ? undefined : latest));
  };

  return (
    <Card title="Grade the product">
      <Scale
        label="Grade"
        steps={grades}
        value={grade}
        onPress={(value) => changeGrade(value === grade ? 0 : value)}
        renderStep={({ name }, checked) => (
          <>
            <CheckMark checked={checked} />
            <Text variant="title" tone={checked ? 'brand' : 'default'}>
              {name}
            </Text>
          </>
        )}
      />
      <SendRow
        placeholder="Add a comment.."
        sendLabel="Send comment"
        value={comments}
        onChange={setTyped}
        busy={busy}
        onSend={() => submit(() => send(grade))}
      />
    </Card>
  );
}
