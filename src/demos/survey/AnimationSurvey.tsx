import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenBody } from '@/core/frame/Screen';
import { SwipePager, type SwipePagerHandle } from '@/core/pagers/SwipePager';
import { colors, radius, space } from '@/core/theme';
import { ProgressBar } from '@/core/widgets/ProgressBar';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

type Question = { before: string; stressed: string; after?: string; answers: string[] };

const questions: Question[] = [
  {
    before: 'How would you\nrate your experience\nwith our ',
    stressed: 'products?',
    answers: ['Very Satisfied', 'Satisfied', 'Dissatisfied'],
  },
  {
    before: 'How often do you\nuse this store\n',
    stressed: 'Very Often?',
    answers: ['Very Satisfied', 'Not at all often', 'Moderately often'],
  },
  {
    before: 'How ',
    stressed: 'friendly',
    after: ' are the\nemployee at this store?',
    answers: ['Very friendly', 'Not at all often', 'Moderately friendly'],
  },
  {
    before: 'How often does this\nstore have what you ',
    stressed: 'want in stock?',
    answers: ['Extremely often', 'Slightly often', 'Not at all often'],
  },
];

const letters = ['a.', 'b.', 'c.'];

/** Long enough to see the chosen answer light up. */
const slideDelayMs = 200;

/** A customer survey with one question per page, which starts over after the last. Answers go nowhere. */
export function AnimationSurvey() {
  const pager = useRef<SwipePagerHandle>(null);
  const [answers, setAnswers] = useState<Record<number, string>>({});
  const [step, setStep] = useState({ page: 0, isPending: false });

  useEffect(() => {
    if (!step.isPending) return undefined;
    const timer = setTimeout(() => {
      setStep({ ...step, isPending: false });
      pager.current?.show(step.page);
    }, slideDelayMs);
    return () => clearTimeout(timer);
  }, [step]);

  const choose = (page: number, answer: string) => {
    setAnswers({ ...answers, [page]: answer });
    setStep({ page: (page + 1) % questions.length, isPending: true });
  };

  const isStartingOver = step.isPending && step.page === 0;
  return (
    <ScreenBody header={null}>
      <View style={styles.progress}>
        <Text variant="figure" center>
          {`0${step.page + 1}/`}
          <Text variant="inherit" tone="soft">{`0${questions.length}`}</Text>
        </Text>
        <ProgressBar value={isStartingOver ? questions.length : step.page + 1} of={questions.length} />
      </View>
      <SwipePager ref={pager} style={styles.pages}>
        {questions.map((question, page) => (
          <QuestionPage
            key={question.stressed}
            question={question}
            chosen={answers[page]}
            onChoose={(answer) => choose(page, answer)}
          />
        ))}
      </SwipePager>
    </ScreenBody>
  );
}

type QuestionPageProps = { question: Question; chosen?: string; onChoose: (answer: string) => void };

function QuestionPage({ question: { before, stressed, after, answers }, chosen, onChoose }: QuestionPageProps) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.question}>
        <Text role="heading" variant="display" tone="soft" style={styles.light}>
          {before}
          <Text variant="inherit" strong>
            {stressed}
          </Text>
          {after}
        </Text>
      </View>
      <View role="radiogroup" style={styles.answers}>
        {answers.map((answer, index) => {
          const isChosen = answer === chosen;
          return (
            <Touchable
              key={answer}
              role="radio"
              aria-label={answer}
              aria-checked={isChosen}
              onPress={() => onChoose(answer)}
              style={[styles.answer, isChosen && styles.chosen]}
            >
              <Text variant="large" tone={isChosen ? 'soft' : 'onBrandSoft'}>
                {letters[index]}
              </Text>
              <Text variant="heading" tone={isChosen ? 'brand' : 'onBrand'}>
                {answer}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  progress: { gap: space(3), padding: space(4), paddingTop: space(6) },
  pages: { flex: 1 },
  page: { flexGrow: 1 },
  question: { flexGrow: 1, justifyContent: 'center', padding: space(6) },
  light: { fontWeight: '400' },
  answers: { gap: space(3), paddingHorizontal: space(4), paddingVertical: space(10), backgroundColor: colors.brand },
  answer: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: space(3),
    padding: space(5),
    borderLeftWidth: space(1),
    borderLeftColor: colors.onBrand,
    borderTopRightRadius: radius.control,
    borderBottomRightRadius: radius.control,
    backgroundColor: colors.brandRaised,
  },
  chosen: { backgroundColor: colors.card },
});
