import { EnumTypes } from '@/core/constants/enums';
import type { GreetingItem } from '@/core/session/user';

const { Birthday, Congratulation1 } = EnumTypes.WISH_TYPES;

/** How the card of each kind of greeting differs. Other kinds have no card. */
export const greetingCards: Readonly<Record<number, { showsDesignation: boolean }>> = {
  [Birthday]: { showsDesignation: false },
  [Congratulation1]: { showsDesignation: true },
};

/** The next greeting to show. In the list that comes with it, this one and all before it count as greeted. */
export function nextGreeting(greetings: readonly GreetingItem[]) {
  const place = greetings.findIndex(({ isGreeted, data_type }) => isGreeted === false && data_type in greetingCards);
  const done = place < 0 ? greetings.length : place + 1;
  return {
    greeting: greetings[place],
    greetings: greetings.map((item, index) => (index < done ? { ...item, isGreeted: true } : item)),
  };
}

/** The backend sends a greeting as new for as long as its occasion lasts; the phone knows which ones were shown. */
export function markShown(fresh: readonly GreetingItem[], known: readonly GreetingItem[]): GreetingItem[] {
  const shown = new Set(known.filter(({ isGreeted }) => isGreeted).map(textOf));
  return fresh.map((item) => (shown.has(textOf(item)) ? { ...item, isGreeted: true } : item));
}

const textOf = ({ data_type, data_title, data_user_name, data_special_text, data_message }: GreetingItem) =>
  JSON.stringify([data_type, data_title, data_user_name, data_special_text, data_message]);
