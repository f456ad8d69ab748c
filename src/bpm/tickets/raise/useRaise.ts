import { envelope } from '@/core/backend/responses';
import { useCreation } from '@/core/backend/useCreation';
import { useSubmit } from '@/core/backend/useSubmit';
import { write } from '@/core/backend/write';
import type { StoredFile } from '@/core/files/attachments';
import { usePhotos } from '@/core/files/usePhotos';
import { useFieldErrors } from '@/core/forms/useFieldErrors';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';

/** `common_name` is the ticket number. */
const createdTicket = { guid_id: s.text, row_id: s.number, common_name: s.text };
export type CreatedTicket = s.Of<typeof createdTicket>;

/** What the ticket form and the job card share: the mandatory fields, the photos, and raising exactly one ticket. */
export function useRaise<Field extends string>(
  entries: object,
  missing: Record<Field, boolean>,
  toasts: { done: string; failed: string },
) {
  const attachments = usePhotos();
  const { busy, submit } = useSubmit();
  const markSaved = useUnsavedEntries([entries, attachments.photos.map(({ url }) => url)], busy);
  const mandatory = useFieldErrors(missing);
  const create = useCreation();

  return {
    busy,
    attachments,
    ...mandatory,

    /** `onRaised` is called once the ticket exists, whatever became of its photos. */
    send: (body: object, onRaised: (ticket: CreatedTicket) => void) =>
      submit(async () => {
        const read = envelope(createdTicket);
        const result = await create('crm_ticket_insert', body, { read, failed: toasts.failed });
        if (result.outcome !== 'done') return;
        const problem = await attachPhotos(attachments.photos, result.data.guid_id);
        toast(problem ?? toasts.done, { long: Boolean(problem) });
        markSaved();
        onRaised(result.data);
      }),
  };
}

/** Returns what to tell the user, unless every photo was attached. */
async function attachPhotos(photos: readonly StoredFile[], ticket_guid: string) {
  const results = await Promise.all(
    photos.map(({ name, url, type }) =>
      // The usual "may have been saved" would cast doubt on the ticket itself.
      write(
        'crm_ticket_image_insert',
        { image_name: name, image_url: url, image_extension: type, ticket_guid },
        { repeatable: true },
      ),
    ),
  );
  const outcomes = results.map(({ outcome }) => outcome);
  if (outcomes.includes('refused')) return 'Failed to images upload!';
  return outcomes.includes('unknown') ? 'Saved, but the photos were not confirmed. Check the gallery.' : undefined;
}
