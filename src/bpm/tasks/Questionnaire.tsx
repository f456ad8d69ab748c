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
import { DraftNote } from './questions/DraftNote';
import { type Pointer, Sheet } from './questions/Sheet';
import { collect, openSheet, type SheetSection } from './questions/sheetState';
import type { Answer, Section } from './questions/types';
import { useSheetDraft } from './questions/useSheetDraft';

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
  const draft = useSheetDraft(taskId, sections);
  /** When the answers were kept that the questionnaire opened with. */
  const [recalledFrom, setRecalledFrom] = useState<number>();

  const loadQuestions = async () => {
    setMessage('');
    const [result, kept] = await Promise.all([
      get<{ data?: Section[] }>('get_vantric_questions_by_process_id', taskId),
      hasQuestions ? undefined : draft.recall(),
    ]);
    if (!isSuccess(result)) return setMessage(result.StatusMessage);

    const { data = [] } = result.Response;
    setSections((before) => openSheet(data, before, kept?.content));
    if (kept) setRecalledFrom(kept.savedAt);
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
    draft.drop();
    if (navigation.isFocused()) navigation.goBack();
  };

  const handleSubmit = () => {
    const { answers, firstWrong } = collect(sections);
    if (!firstWrong) return submit(() => send(answers));
    sheet.current?.pointAt(firstWrong);
    tell('Fill the mandatory information!');
  };

  const startAgain = () => {
    draft.drop();
    setRecalledFrom(undefined);
    setSections(openSheet(sections.map(({ section }) => section)));
  };

  return (
    <Screen
      title={hasQuestions ? PageTitle : 'Questionnaire'}
      footer={<Button title="SUBMIT" busy={isSending} disabled={!hasQuestions} onPress={handleSubmit} />}
    >
      {hasQuestions ? (
        <Sheet
          // Drawn afresh after "Start again", so that no drawing or half-written text stays.
          key={recalledFrom}
          ref={sheet}
          sections={sections}
          note={recalledFrom ? <DraftNote savedAt={recalledFrom} onStartAgain={startAgain} /> : null}
        />
      ) : (
        <LoadingOrError message={message} onRetry={loadQuestions} />
      )}
      {isSending ? <LoadingModal modalVisible goBackHandlerBack={navigation.goBack} /> : null}
    </Screen>
  );
}
