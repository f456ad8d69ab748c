/*
 * Turns an agent's response into message contents, and contents into numbered messages at the end
 * of a conversation. For each entry, the first kind in the table whose member is filled picks the
 * reader, which returns a content or nothing. Contents share one flat form, in which the fields a
 * kind doesn't use are empty strings.
 */
import { log } from '@/core/log';
import * as s from '@/core/values/shape';
import { isWebAddress } from '@/platform/links';
import { settings } from '@/settings';
import type { AgentResponse } from './agent';

export const ownUser = { _id: 1, name: 'Zorvi', avatar: '' };
export const botUser = { _id: 2, name: 'ZuzedIzo', avatar: settings.chat.botAvatar };

/**
 * The keys are also the message types that count as cards: a new key widens `CardType` and is
 * accepted by `hasCard`.
 */
export const cardTitles = { pdf: 'PDF', chart: 'SalesVsTarget Chart' };
export type CardType = keyof typeof cardTitles;

export type BotContent = {
  messageType: 'text' | 'image' | CardType;
  title: string;
  text: string;
  image: string;
  pdf: string;
};

export type BotMessage = BotContent & { _id: number; createdAt: Date; user: typeof botUser };

export const hasCard = <Content extends BotContent>(content: Content): content is Content & { messageType: CardType } =>
  content.messageType in cardTitles;

const blank = { text: '', image: '', pdf: '' };

export const textContent = (text: string): BotContent => ({ ...blank, messageType: 'text', title: 'Text', text });

const fulfilment = s.record({
  text: { text: s.list(s.text) },
  image: { imageUri: s.text },
  quickReplies: { title: s.text },
});

/** By precedence. The agent has no kinds for documents and charts, so it borrows `quickReplies` and `card`. */
const kinds: Record<string, (entry: s.Of<typeof fulfilment>) => BotContent | undefined> = {
  // Only the first text is used. An empty list still gives a message, with an empty text.
  text: ({ text }) => textContent(text.text[0] ?? ''),
  image: ({ image: { imageUri: image } }) =>
    isWebAddress(image) ? { ...blank, messageType: 'image', title: 'Image', image } : undefined,
  quickReplies: ({ quickReplies: { title: pdf } }) =>
    isWebAddress(pdf) ? { ...blank, messageType: 'pdf', title: cardTitles.pdf, pdf } : undefined,
  card: () => ({ ...blank, messageType: 'chart', title: cardTitles.chart }),
};

/**
 * An empty object counts as absent, so an entry with `text: {}` and a filled `card` becomes a
 * chart.
 */
const isFilled = (value: unknown) => s.isRecord(value) && Object.keys(value).length > 0;

/** The contents of the bot's messages in a response, in order. Entries of other kinds are skipped. */
export function dialogFlowAgentResponse({ queryResult }: AgentResponse): BotContent[] {
  if (!queryResult?.fulfillmentMessages.length) log("The agent's response has no messages");
  return (queryResult?.fulfillmentMessages ?? []).filter(s.isRecord).flatMap((entry) => {
    const [, read] = Object.entries(kinds).find(([member]) => isFilled(entry[member])) ?? [];
    // `flatMap` drops the empty array, both for an entry of no known kind and for one whose
    // address was refused.
    return read?.(fulfilment(entry)) ?? [];
  });
}

/** A text is read out; other messages are announced by their kind. */
export const spokenText = ({ messageType, text }: BotContent) => (messageType === 'text' ? text : messageType);

/**
 * Returns a new array. Ids continue from its length: after three messages, two contents get 4 and
 * 5. They stay unique only while no message is removed.
 */
export const appended = (messages: BotMessage[], user: BotMessage['user'], contents: BotContent[], createdAt: Date) => [
  ...messages,
  ...contents.map((content, index) => ({ ...content, _id: messages.length + index + 1, createdAt, user })),
];
