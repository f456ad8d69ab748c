import { useState } from 'react';
import { InputRow } from '@/core/forms/FormRows';
import { FormSheet } from '@/core/forms/FormSheet';
import { SelectPicker } from '@/core/forms/SelectPicker';
import type { Choice } from '@/core/values/choice';
import { toast } from '@/platform/feedback';
import { CreditNoteFields } from './CreditNoteFields';
import { AmountBanner } from './PaymentSummary';
import { amountOf, type POSTenderLine, type TenderDraft, tenderKinds, typedAmount } from './tenders';
import { cardTypes } from './useIssuers';

const fieldLabels = {
  card: { issuer: 'Bank Name', number: 'Card Number', amount: 'Card Amount' },
  wallet: { issuer: 'Provider Name', number: 'Mobile Number', amount: 'Wallet Amount' },
};

interface TenderSheetProps {
  initial: TenderDraft;
  /** The total less all other tenders. */
  limit: number;
  issuers?: readonly Choice[];
  /** The other lines of the same kind. */
  otherLines: readonly POSTenderLine[];
  onPay: (draft: TenderDraft) => void;
  onCancel: (draft: TenderDraft) => void;
}

/** Adds or edits a card, wallet or credit note line. */
export function TenderSheet({ initial, limit, issuers = [], otherLines, onPay, onCancel }: TenderSheetProps) {
  const [changes, setChanges] = useState<Partial<TenderDraft>>();
  const draft = { ...initial, ...changes };
  const { kind } = draft;
  const change = (patch: Partial<TenderDraft>) => setChanges((before) => ({ ...before, ...patch }));

  function changeAmount(text: string) {
    const amount = typedAmount(text, draft.amount);
    if (amountOf(amount) > Math.max(0, limit)) toast('Entered is more than payable!!', { merges: true });
    else change({ amount });
  }

  return (
    <FormSheet
      visible
      title={tenderKinds[kind].label}
      onClose={() => onCancel(draft)}
      confirm={{ title: 'Pay', disabled: !changes || amountOf(draft.amount) <= 0, onPress: () => onPay(draft) }}
    >
      <AmountBanner label="Pending Payable" amount={limit} />
      {kind === 'card' ? (
        <SelectPicker
          label="Card Type"
          data={cardTypes}
          selectedId={draft.cardType.id}
          itemSelectCallBackF={(_id, _index, cardType) => change({ cardType })}
        />
      ) : null}
      {kind === 'creditNote' ? (
        <CreditNoteFields draft={draft} limit={limit} otherLines={otherLines} onChange={change} />
      ) : (
        <>
          <SelectPicker
            label={fieldLabels[kind].issuer}
            data={issuers}
            selectedId={draft.issuer.id}
            itemSelectCallBackF={(_id, _index, issuer) => change({ issuer })}
          />
          <InputRow
            label={fieldLabels[kind].number}
            placeholder={fieldLabels[kind].number}
            inputMode="numeric"
            autoComplete="off"
            value={draft.number}
            onChange={(number) => /^\d*$/.test(number) && change({ number })}
          />
          <InputRow
            label="Amount"
            placeholder={fieldLabels[kind].amount}
            figure="decimal"
            value={draft.amount}
            onChange={changeAmount}
          />
        </>
      )}
    </FormSheet>
  );
}
