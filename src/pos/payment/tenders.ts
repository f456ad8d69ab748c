import type { Choice } from '@/core/values/choice';
import { minus, payable, sum } from '@/core/values/money';
import { withCode } from '@/core/values/withCode';

export type TenderKind = 'creditNote' | 'card' | 'wallet';

export type POSTenderLine = {
  kind: TenderKind;
  cardType: Choice;
  /** The card's bank or the wallet's provider. */
  issuer: Choice;
  /** The card, mobile or credit note number. */
  number: string;
  /** The `row_id` of a verified credit note. */
  noteId: number;
  amount: number;
};

/** A tender line while it is being typed. */
export type TenderDraft = Omit<POSTenderLine, 'amount'> & { amount: string };

export type GiftVoucher = { code: string; row_id: number; gift_voucher_amount: number; gift_voucher_name: unknown };

/** Everything the customer has handed over. Cash is one amount, change included. */
export type Tenders = { lines: readonly POSTenderLine[]; cash: number; voucher?: GiftVoucher };

/** What the tender dialogs work on. */
export type Bill = { total: number; tenders: Tenders; onChange: (tenders: Tenders) => void };

export const noTenders: Tenders = { lines: [], cash: 0 };

export const tenderKinds = {
  creditNote: {
    label: 'CREDIT NOTE',
    icon: 'card-outline',
    describe: ({ number }: POSTenderLine) => number,
  },
  card: {
    label: 'CREDIT/DEBIT CARD',
    icon: 'card-outline',
    describe: ({ issuer, cardType }: POSTenderLine) => withCode(issuer.name || 'Card', cardType.name),
  },
  wallet: {
    label: 'WALLET',
    icon: 'wallet-outline',
    describe: ({ issuer, number }: POSTenderLine) => withCode(issuer.name || 'Wallet', number),
  },
} as const;

export const emptyDraft = (kind: TenderKind): TenderDraft => ({
  kind,
  cardType: { id: 0, name: '' },
  issuer: { id: -1, name: '' },
  number: '',
  noteId: -1,
  amount: '',
});

export const linesOf = ({ lines }: Tenders, kind: TenderKind) => lines.filter((line) => line.kind === kind);

export const totalOf = (lines: readonly POSTenderLine[]) => sum(lines.map((line) => line.amount));

/** Appends the line, or puts it in the place of `replaced`. */
export const withLine = (tenders: Tenders, line: POSTenderLine, replaced?: POSTenderLine): Tenders => ({
  ...tenders,
  lines: replaced ? tenders.lines.map((one) => (one === replaced ? line : one)) : [...tenders.lines, line],
});

export const withoutLine = (tenders: Tenders, line?: POSTenderLine): Tenders => ({
  ...tenders,
  lines: tenders.lines.filter((one) => one !== line),
});

export const paidOf = ({ lines, cash, voucher }: Tenders) =>
  sum([totalOf(lines), cash, voucher?.gift_voucher_amount ?? 0]);

/** Negative when overpaid. */
export const pendingOf = (total: number, tenders: Tenders) => payable(minus(total, paidOf(tenders)));

/** Only cash is given back: an oversized credit note or voucher isn't paid out. */
export const changeOf = (total: number, tenders: Tenders) =>
  Math.max(0, Math.min(tenders.cash, -pendingOf(total, tenders)));

/** What an amount field shows after an edit: no commas, no third decimal, and nothing for a text that isn't an amount. */
export function typedAmount(text: string, before: string) {
  const amount = text.replaceAll(',', '');
  if (!/^\d*\.?\d*$/.test(amount)) return '';
  return /\.\d{3}/.test(amount) ? before : amount;
}

export const amountOf = (text: string) => Number(text) || 0;
