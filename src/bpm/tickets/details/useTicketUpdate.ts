import { useState } from 'react';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { perform, write } from '@/core/backend/write';
import { currentUser } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { type Draft, draftOf, isIncompleteVisit, updateBody } from './draft';
import { rolesOf } from './roles';
import { loadTicket, type Ticket } from './ticketRecord';

/** Loads a ticket, holds the user's edits and sends them. It doesn't reload on focus: pickers return to it. */
export function useTicketUpdate(guid: string, view: Ticket['view']) {
  // Part of the argument, so that an outdated ticket is dropped even when its reload fails.
  const [revision, setRevision] = useState(0);
  const request = useRequest((ref) => loadTicket(ref), { guid, view, revision });
  const [edits, setEdits] = useState<Partial<Draft>>({});
  const [capturedSignature, setCapturedSignature] = useState('');
  const [hasSigned, setSigned] = useState(false);
  const { busy, submit } = useSubmit();

  const edit = (changes: Partial<Draft>) => setEdits((before) => ({ ...before, ...changes }));

  /** Resolves with whether the update may go on. */
  async function saveSignature(ticket: Ticket) {
    if (!capturedSignature) {
      const isStored = ticket.updatedetails.signature_url !== '';
      if (!isStored) toast('Please give signature!', { long: true });
      return isStored;
    }
    const { outcome } = await write('save_signature_for_ticket', {
      ticket_guid: guid,
      row_id: ticket.row_id,
      image_url: capturedSignature,
      image_extension: 'image/jpg',
      image_name: 'signature.jpg',
    });
    if (outcome === 'refused') toast('Signature upload failed!', { long: true });
    if (outcome !== 'done') return false;
    toast('Signature uploaded successfully!', { long: true });
    setSigned(true);
    setCapturedSignature('');
    return true;
  }

  const update = (ticket: Ticket, lastEdits: Partial<Draft> = {}) =>
    submit(async () => {
      edit(lastEdits);
      const draft = draftOf(ticket, { ...edits, ...lastEdits });
      if (isIncompleteVisit(ticket, draft)) return toast('Must assign and give a target date!');
      const mustSign =
        !hasSigned &&
        rolesOf(ticket, currentUser()).signer &&
        draft.status === ticket.updatedetails.signature_in_status;
      if (mustSign && !(await saveSignature(ticket))) return;

      const { outcome } = await perform('update_crm_ticket_status', updateBody(ticket, draft), {
        done: 'Update Success!',
        failed: 'Update Failed!',
      });
      // The reload shows whether it went through, and the edits stay for another attempt.
      if (outcome === 'unknown') request.reload();
      if (outcome !== 'done') return;
      // A rating is only sent on closing, so it outlasts the updates before.
      setEdits(draft.rating ? { rating: draft.rating } : {});
      setRevision(revision + 1);
    });

  return { request, edits, edit, capturedSignature, setCapturedSignature, busy, update };
}
