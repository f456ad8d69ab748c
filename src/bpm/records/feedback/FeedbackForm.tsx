import { useState } from 'react';
import { useCreation } from '@/core/backend/useCreation';
import { useSubmit } from '@/core/backend/useSubmit';
import { FaceRating } from '@/core/forms/FaceRating';
import { InputRow } from '@/core/forms/FormRows';
import { GenderRow } from '@/core/forms/GenderRow';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { Screen } from '@/core/frame/Screen';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { useLeave } from '@/core/navigation/useLeave';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { tell, toast } from '@/platform/feedback';
import {
  canSend,
  checkedOnSubmit,
  emptyFeedback,
  errorsOf,
  type Feedback,
  type FeedbackField,
  feedbackBody,
} from './feedback';

/** Takes a customer's rating in the store. */
export function FeedbackForm({ navigation }: ScreenProps<'BPMAdminFeedBackForm'>) {
  const [edits, setEdits] = useState<Partial<Feedback>>({});
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const create = useCreation();
  const leave = useLeave(navigation);
  const feedback = { ...emptyFeedback, ...edits };
  const { busy, submit } = useSubmit();
  const markSaved = useUnsavedEntries(feedback, busy);
  const errors = errorsOf(feedback);

  const field = <Name extends FeedbackField>(name: Name) => ({
    value: feedback[name],
    onChange: (value: Feedback[Name]) => setEdits((before) => ({ ...before, [name]: value })),
    error: name in edits || (wasSubmitted && checkedOnSubmit.includes(name)) ? errors[name] : '',
  });

  const send = async () => {
    setWasSubmitted(true);
    if (!canSend(feedback)) {
      // The marked field can be scrolled out of view.
      toast('Please check the marked fields');
      return;
    }
    const { outcome } = await create('quick_feedback_insert', feedbackBody(feedback), {
      failed: 'Submission Failed!',
    });
    if (outcome !== 'done') return;
    tell('Thanks for feedback!!');
    markSaved();
    leave();
  };

  return (
    <Screen
      title="Feedback"
      right={<HeaderButton title="List" onPress={() => go('BPMAdminFeedbackList')} />}
      scroll
      footer={<Button title="Submit" busy={busy} onPress={() => submit(send)} />}
    >
      <Card>
        <InputRow label="Customer Name" placeholder="Enter Name" autoCapitalize="words" {...field('name')} />
        <InputRow label="MobileNo" placeholder="Enter MobileNo" inputMode="numeric" {...field('mobile')} />
        <InputRow label="Age" placeholder="Enter Age" inputMode="numeric" {...field('age')} />
        <InputRow
          label="EmailId"
          placeholder="Enter EmailId"
          inputMode="email"
          autoCapitalize="none"
          {...field('email')}
        />
        <GenderRow {...field('gender')} />
      </Card>
      <Card>
        <FaceRating label="Feedback" {...field('rate')} />
        <InputRow label="Comments" placeholder="Enter Comments" multiline {...field('comments')} />
      </Card>
    </Screen>
  );
}
