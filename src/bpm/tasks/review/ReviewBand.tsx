import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { EnumTypes } from '@/core/constants/enums';
import { InputRow, PickRow } from '@/core/forms/FormRows';
import { Stars } from '@/core/forms/Stars';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import { pick } from '@/core/navigation/pick';
import { useUser } from '@/core/session/session';
import type { Status } from '@/core/statuses/statuses';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { ButtonRow } from '@/core/widgets/ButtonRow';
import type { SubmittedTask } from '../screens';
import { reviewerOf } from './review';

interface ReviewBandProps {
  task: Required<SubmittedTask>;
  navigation: Parameters<typeof pick>[0];
  onReviewed: () => void;
}

/** The review under a submitted task: managers change the status and rate, everybody may comment. */
export function ReviewBand({ task, navigation, onReviewed }: ReviewBandProps) {
  const isManager = useUser().IsManager;
  const [isOpen, setOpen] = useState(false);
  const [status, setStatus] = useState<Status>({ status_id: task.status_id, status_name: task.Status });
  const [rating, setRating] = useState(0);
  const [comment, setComment] = useState('');
  const { busy, submit } = useSubmit();
  const markSaved = useUnsavedEntries(comment, busy);
  const [send] = useState(() => reviewerOf(task));

  const isMove = status.status_id !== task.status_id;

  const chooseStatus = async () => {
    setOpen(false);
    const chosen = await pick(navigation, 'BPMTasksCommonList', {
      pageTitle: 'Task Status',
      flag: 'Task Status',
      currentStatusId: task.amount,
      voucherId: task.id,
      current: status.status_id,
    });
    if (!chosen) return;
    setStatus(chosen);
    setOpen(true);
  };

  const handleSubmit = () => {
    setOpen(false);
    submit(async () => {
      if (!(await send({ statusId: status.status_id, rating, comment }))) return;
      markSaved();
      onReviewed();
    });
  };

  if (!isOpen) return <Button title="Review" busy={busy} onPress={() => setOpen(true)} />;
  return (
    <View style={styles.panel}>
      {isManager && task.status_id !== EnumTypes.TASK_STATUS.Pending ? (
        <PickRow label="Update Status" value={status.status_name} icon="chevron-forward" onPress={chooseStatus} />
      ) : null}
      {isMove ? <Stars value={rating} onChange={setRating} /> : null}
      <InputRow placeholder="Comments.." value={comment} onChange={setComment} multiline numberOfLines={3} />
      <ButtonRow>
        <Button kind="outline" title="Close" onPress={() => setOpen(false)} />
        {isMove || comment.trim() ? <Button title="Submit" onPress={handleSubmit} /> : null}
      </ButtonRow>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space(2) },
});
