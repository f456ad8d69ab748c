/*
 * Turns a task and its answers into one self-contained HTML page with its own styles. The page is
 * built from the outside in: a header, then sections, then a block for each question, whose answer
 * is put together from small pieces of markup. A piece with nothing to show is an empty or false
 * value, which is filtered out before joining. Names, questions and answers are escaped where they
 * enter the markup.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { escapeMarkup } from '../../../src/platform/webView/pageText';
import type { Task } from './data';
import { kind } from './questionnaires';
import type { Answer, OptionValue, Question } from './questionTypes';

/** Renders a task's answers as an HTML page. */
export function answersPage(task: Task): string {
  const { process, store, user, status, completed, history } = task;
  // The history is newest first, so this is the latest entry for the current status that has
  // remarks. A submission has none, and its page shows no quotation.
  const review = history.find(({ status: given, remarks }) => given === status && remarks);
  // Questions are numbered by their place in the section, so each section starts again at 1.
  const sections = process.sections.map(
    ({ tag_name, data }) => `<h2>${escapeMarkup(tag_name)}</h2>${data.map(questionBlock(task)).join('')}`,
  );
  // The badge's class is "s" and the status id; ids without a colour rule keep the plain .status
  // look. An unfinished task has '' as `completed`, which prints nothing.
  return `<!doctype html><html lang="en"><head><meta charset="utf-8">
<style>${style}</style></head><body>
<header><b class="status s${EnumTypes.TASK_STATUS[status]}">${escapeMarkup(status.replaceAll('_', ' '))}</b>
<p>${escapeMarkup(`${store.name}(${store.code})`)}</p>
<p>${escapeMarkup(user.name)}${completed && ` · ${completed.slice(0, 16)}`}</p>
${review ? `<blockquote>${escapeMarkup(review.remarks)}<cite>${escapeMarkup(review.changed_by)}</cite></blockquote>` : ''}
</header>${sections.join('')}</body></html>`;
}

/**
 * Takes the task first and returns the callback for `map`, which adds the question and its index.
 */
const questionBlock = (task: Task) => (question: Question, index: number) => {
  // Matched by question id, so the order of the answers doesn't matter here.
  const answer = task.answers.find(({ QuestionId }) => QuestionId === question.question_id);
  // Without the filter, join would write the word "false" into the page. If nothing is left, the
  // question shows as not answered.
  const given = answer ? parts(question, answer).filter(Boolean).join('') : '';
  return `<section><p class="question">${index + 1}. ${escapeMarkup(question.question)}</p>${
    given || '<p class="none">Not answered</p>'
  }</section>`;
};

/**
 * Collects what the answer holds, whatever the question's type. The type matters for `ShortAnswer`
 * alone, which is a picture's address for a signature and text otherwise.
 */
const parts = (question: Question, answer: Answer) => [
  ...answer.AnswersCollection.map((value) => choice(question, value)),
  question.question_type === kind.signature && answer.ShortAnswer
    ? picture(answer.ShortAnswer, 'Signature', 'signature')
    : line(answer.ShortAnswer),
  ...answer.Answers.filter(({ Answer: text }) => text).map(({ Id, Answer: text }) => {
    // A PDF can't be shown as an image, so its answer appears as text only.
    const url = question.attachments?.find(({ id }) => id === Id)?.attachment_url;
    return (url && !url.endsWith('.pdf') ? picture(url, 'Picture asked about') : '') + line(text);
  }),
  answer.Duration > 0 && line(`Read for ${answer.Duration} seconds`),
  answer.Date && line(`Date: ${answer.Date.slice(0, 10)}`),
  answer.Comment && `<p class="comment">${escapeMarkup(answer.Comment)}</p>`,
  answer.PredefinedTicketId > 0 && '<p class="ticket">A ticket was raised</p>',
  ...answer.Attachments.map(({ AttachmentURL, AttachmentType }) =>
    AttachmentType.includes('image')
      ? picture(AttachmentURL, 'Photo')
      : `<p><a href="${escapeMarkup(AttachmentURL)}" target="_blank">Document</a></p>`,
  ),
];

function choice({ data = [], answer_options_data_type }: Question, value: OptionValue) {
  // An option without a value, or with the value 0, is known by its label. Both sides become
  // strings, so that 3 matches "3".
  const option = data.find((one) => String(one.value || one.label) === String(value));
  if (!option) return '';
  if (answer_options_data_type === 1) return picture(option.label, 'Chosen picture');
  // Any action type other than 0 marks the choice as a problem.
  return `<p class="${option.action_type ? 'wrong' : 'right'}">${escapeMarkup(option.label)}</p>`;
}

const line = (text: string) => text && `<p>${escapeMarkup(text)}</p>`;

/**
 * Only the address is escaped, so `label` and `className` must be fixed words, as they are in the
 * calls above.
 */
const picture = (address: string, label: string, className = '') =>
  `<img loading="lazy" class="${className}" alt="${label}" src="${escapeMarkup(address)}">`;

/**
 * Read when a page is rendered, after the module has loaded, so it can stand below the function
 * that uses it.
 */
const style = `
body { margin: 0; padding: 16px; background: #f4f5fa; color: #26283a; font: 15px/1.45 Roboto, system-ui, sans-serif; overflow-wrap: anywhere }
p { margin: 4px 0 }
header, section { padding: 14px 16px; margin-bottom: 10px; border-radius: 12px; background: #fff; box-shadow: 0 1px 3px rgba(38,40,58,.1) }
header p, .none { color: #6b6f85 }
h2 { margin: 20px 0 8px; font-size: 15px; font-weight: 500; color: #6b6f85 }
.question { font-weight: 500 }
.status { display: inline-block; padding: 3px 8px; border-radius: 6px; background: #ecedf8; color: #333893; font-size: 13px; font-weight: 500 }
.s5, .s6 { background: #e0f6f4; color: #06786f } .s2, .s7 { background: #fdecea; color: #d93a30 }
.right::before { content: "✓ "; color: #06786f } .wrong { color: #d93a30 } .wrong::before { content: "! "; font-weight: 700 }
.ticket { color: #c2660a } .comment, blockquote { margin: 8px 0 0; padding-left: 10px; border-left: 3px solid #e4e6ef }
cite { display: block; font-style: normal; font-size: 13px; color: #6b6f85 }
img { display: block; width: 100%; margin-top: 10px; border-radius: 10px; background: #eeeff5 }
.signature { height: 120px; object-fit: contain }`;
