/*
 * Imitates a Dialogflow agent without any language model. The text or event name of the query is
 * tested against keyword patterns, and the first intent that matches supplies the answer and
 * perhaps an attachment. Without a match the fallback lists what can be asked.
 */
import { json, type Service } from '../../server/http';

type QueryInput = { text?: { text?: string }; event?: { name?: string } };
type Intent = { keywords: RegExp; text: string; attachment?: (origin: string) => object };

/**
 * Order decides when several patterns match: "Is the window open?" gets the picture, not the
 * opening hours, because that intent comes first.
 */
const intents: Intent[] = [
  {
    keywords: /\b(sales|targets?|chart)\b/i,
    text: 'Here are last month’s sales against the targets.',
    attachment: () => ({ card: { title: 'Sales' } }),
  },
  {
    keywords: /\b(pdf|document|fire|safety)\b/i,
    text: 'This is the fire safety guide.',
    attachment: (origin) => ({ quickReplies: { title: `${origin}/files/fire-safety.pdf` } }),
  },
  {
    keywords: /\b(picture|photo|image|window)\b/i,
    text: 'The winter window should look like this.',
    attachment: (origin) => ({ image: { imageUri: `${origin}/files/window-winter.jpg` } }),
  },
  { keywords: /\b(hours|open|close)\b/i, text: 'The stores are open from 10:00 to 22:00, every day.' },
  { keywords: /\b(welcome|hello|hi)\b/i, text: 'Hello! How can I help?' },
];

const fallback: Omit<Intent, 'keywords'> = {
  text: 'I can tell you the opening hours, or show the window display, the fire safety guide or the sales chart.',
};

/** The assistant's agent: `detectIntent`, by keyword. */
export const agent: Service = (path, call) => {
  if (!/^v2\/projects\/[^/]+\/agent\/sessions\/[^/]+:detectIntent$/.test(path)) return undefined;
  const { queryInput } = JSON.parse(String(call.body)) as { queryInput?: QueryInput };
  // An event counts only if the text is absent. An empty text is not replaced by the event and
  // ends in the 400 below.
  const queryText = queryInput?.text?.text ?? queryInput?.event?.name;
  if (!queryText) return json({ error: { code: 400, message: 'The query is empty', status: 'INVALID_ARGUMENT' } }, 400);
  const { text, attachment } = intents.find(({ keywords }) => keywords.test(queryText)) ?? fallback;
  // The text always comes first; an attachment becomes a second message.
  const fulfillmentMessages = [{ text: { text: [text] } }, ...(attachment ? [attachment(call.origin)] : [])];
  return json({ queryResult: { queryText, fulfillmentText: text, fulfillmentMessages } });
};
