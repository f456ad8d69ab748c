import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DateRow, InputRow } from '@/core/forms/FormRows';
import { useVars } from '@/core/session/createVars';
import { colors, FontSize, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { missingText } from './answer';
import { questionKinds } from './kinds';
import type { Entry } from './sheetState';
import { type Change, clearing, type Mark } from './state';
import { Uploads } from './Uploads';

interface QuestionItemProps {
  entry: Entry;
  number: number;
  ref?: Ref<View>;
}

/** One question. It draws itself from its own state, whatever happens at the others. */
export function QuestionItem({ entry: { question, state: vars }, number, ref }: QuestionItemProps) {
  const state = useVars(vars, (whole) => whole);
  const change: Change = (patch) => vars.set(typeof patch === 'function' ? patch(vars.get()) : patch);

  const { Input, caption } = questionKinds[question.question_type] ?? {};
  const input = { question, state, change };
  const fault = (mark: Mark, text?: string) =>
    state.marks.includes(mark) ? (
      <Text role="alert" style={styles.fault}>
        {text}
      </Text>
    ) : null;

  return (
    <View ref={ref} collapsable={false} role="group" aria-label={question.question}>
      <Card wrong={state.marks.length > 0}>
        <View>
          <Text style={styles.question}>
            <Text style={styles.number}>{number}. </Text>
            {question.question}
            {question.is_mandatory ? <Text style={styles.star}> *</Text> : null}
          </Text>
          {caption ? <Text style={styles.caption}>{caption}</Text> : null}
        </View>
        {Input ? <Input {...input} /> : null}
        {fault('answer', missingText(question))}
        {fault('unsaved', 'Save the signature, or reset it')}
        {state.hasSlots && question.is_req_image ? <Uploads kind="photo" {...input} /> : null}
        {fault('photo', 'A photo is needed')}
        {state.hasSlots && question.is_req_document ? <Uploads kind="document" {...input} /> : null}
        {fault('document', 'A document is needed')}
        {state.hasComment ? (
          <InputRow
            multiline
            label="Comments(Optional)"
            placeholder="Comments"
            autoCapitalize="none"
            value={state.comment}
            onChange={(comment) => change({ comment })}
          />
        ) : null}
        {question.is_modify_submited_date ? (
          <DateRow
            required
            label="Date"
            placeholder="YYYY/MM/DD"
            value={state.date ? new Date(state.date) : null}
            onChange={(date) => change(clearing('date', { date: date.toISOString() }))}
            error={state.marks.includes('date') ? 'Choose a date' : undefined}
          />
        ) : null}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { color: colors.text, fontSize: FontSize.l, lineHeight: 22 },
  number: { fontWeight: '700' },
  star: { color: colors.danger },
  caption: { marginTop: space(1), color: colors.warning, fontSize: FontSize.s },
  fault: { color: colors.danger, fontSize: FontSize.s },
});
