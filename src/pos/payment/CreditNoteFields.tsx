import { useState } from 'react';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { InputRow } from '@/core/forms/FormRows';
import * as s from '@/core/values/shape';
import { Button } from '@/core/widgets/Button';
import { tell } from '@/platform/feedback';
import { usePOSVariables } from '../variables';
import { noCustomerMessage } from './settlements';
import type { POSTenderLine, TenderDraft } from './tenders';

const creditNote = envelope({ row_id: s.number, credit_note_amount: s.number });

const unverified = { noteId: 0, amount: '' };

interface CreditNoteFieldsProps {
  draft: TenderDraft;
  limit: number;
  otherLines: readonly POSTenderLine[];
  onChange: (patch: Partial<TenderDraft>) => void;
}

/** The amount comes from the backend, and holds only for the number that was verified. */
export function CreditNoteFields({ draft, limit, otherLines, onChange }: CreditNoteFieldsProps) {
  const customerid = usePOSVariables((pos) => pos.POSCustomerData.id);
  const [error, setError] = useState('');
  const { busy, submit } = useSubmit();

  function reset(message: string, number?: string) {
    setError(message);
    onChange({ ...unverified, number: number ?? draft.number });
  }

  async function verify() {
    if (customerid <= 0) return void tell(noCustomerMessage);
    reset('');
    const body = { customerid, credit_note_number: draft.number, pendingamount: limit };
    const result = await post('bring_credit_note_amount', body, creditNote);
    if (!isSuccess(result)) return reset(result.StatusMessage);
    const { row_id: noteId, credit_note_amount: amount } = result.Response;
    if (otherLines.some((line) => line.noteId === noteId)) return reset('This credit note is already on the bill');
    onChange({ number: draft.number, noteId, amount: String(amount) });
  }

  return (
    <>
      <InputRow
        label="Credit Note Number"
        placeholder="Credit Note Number"
        autoCorrect={false}
        editable={!busy}
        error={error}
        value={draft.number}
        onChange={(number) => reset('', number)}
        onSubmitEditing={() => submit(verify)}
      />
      <Button kind="outline" title="Verify" busy={busy} onPress={() => submit(verify)} />
      <InputRow
        label="Amount"
        placeholder="Credit Note Amount"
        editable={false}
        value={draft.amount}
        onChange={() => {}}
      />
    </>
  );
}
