import { useRef, useState } from 'react';
import { noteChange } from '@/core/backend/changes';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { get, post } from '@/core/backend/legacy/requests';
import { isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useFocus } from '@/core/navigation/useFocus';
import { Button } from '@/core/widgets/Button';
import { LoadingModal } from '@/core/widgets/LoadingModal';
import { tell, toast } from '@/platform/feedback';
import { positionNow } from './position';
import { type Pointer, Sheet } from './questions/Sheet';
import { collect, openSheet, type SheetSection } from './questions/sheetState';
import type { Answer, Section } from './questions/types';

/** A pending task's questions, answered and sent together. */
export function Questionnaire({ navigation, route }: ScreenProps<'BPMQuestionnaire'>) {
  const { taskId, PageTitle } = route.params.reference;
  const [sections, setSections] = useState<readonly SheetSection[]>([]);
  /** Why the questions could not be loaded. */
  const [message, setMessage] = useState('');
  const { busy: isSending, submit } = useSubmit();
  const isSent = useRef(false);
  const sheet = useRef<Pointer>(null);
  const hasQuestions = sections.length > 0;

  const loadQuestions = async () => {
    setMessage('');
    const result = await get<{ data?: Section[] }>('get_vantric_questions_by_process_id', taskId);
    if (!isSuccess(result)) return setMessage(result.StatusMessage);

    const { data = [] } = result.Response;
    setSections((before) => openSheet(data, before));
    if (!data.length && navigation.isFocused()) {
      tell('No questions to this activity');
      navigation.goBack();
    }
  };
  // The answers may have gone out while another screen lay on top.
  useFocus(() => (isSent.current ? navigation.goBack() : loadQuestions()));

  const send = async (Data: Answer[]) => {
    const { Latitude, Longitude } = await positionNow();
    const result = await post('InsertAnswersForActivity', { Id: taskId, Latitude, Longitude, Data });
    isSent.current = isSuccess(result);
    toast(isSent.current ? 'Submitted success!' : 'Submission failed!');
    if (!isSent.current) return;
    noteChange();
    if (navigation.isFocused()) navigation.goBack();
  };

  const handleSubmit = () => {
    const { answers, firstWrong } = collect(sections);
    if (!firstWrong) return submit(() => send(answers));
    sheet.current?.pointAt(firstWrong);
    tell('Fill the mandatory information!');
  };

  return (
    <Screen
      title={hasQuestions ? PageTitle : 'Questionnaire'}
      footer={<Button title="SUBMIT" busy={isSending} disabled={!hasQuestions} onPress={handleSubmit} />}
    >
      {hasQuestions ? (
        <Sheet ref={sheet} sections={sections} />
      ) : (
        <LoadingOrError message={message} onRetry={loadQuestions} />
      )}
      {isSending ? <LoadingModal modalVisible goBackHandlerBack={navigation.goBack} /> : null}
    </Screen>
  );
}
