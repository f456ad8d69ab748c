import { useState } from 'react';
import { get } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { saveToDownloads } from '@/core/files/downloads';
import type { PreviewFile } from '@/core/files/FilePreview';
import type * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';
import { type Attachment, kindOf } from './attachments';

/** A ticket's documents or gallery groups. They load on demand, because the response decides whether a panel opens. */
export function useFileGroups<Group extends s.Declaration>(operation: string, ticketGuid: string, group: Group) {
  const [rows, setRows] = useState<s.Of<Group>[]>([]);
  const [isLoading, setLoading] = useState(false);

  /** Resolves with the rows, or undefined after a failure, which keeps the old ones. */
  async function load() {
    setLoading(true);
    const result = await get(operation, ticketGuid, listUnder('data', group));
    setLoading(false);
    if (!isSuccess(result)) return void toast('Something went wrong !!');
    setRows(result.Response);
    return result.Response;
  }

  return { rows, isLoading, load };
}

export type Downloads = ReturnType<typeof useDownloads>;

/** Downloads files and previews them. States are kept by object identity, so a reloaded list has none. */
export function useDownloads() {
  const [states, setStates] = useState(new Map<Attachment, 'running' | 'done' | undefined>());
  const [preview, setPreview] = useState<PreviewFile>();

  async function download(file: Attachment) {
    setStates((before) => new Map(before).set(file, 'running'));
    const uri = await saveToDownloads(file.image_url, file.image_name);
    setStates((before) => new Map(before).set(file, uri ? 'done' : undefined));
    if (uri) setPreview({ uri, type: kindOf(file) });
  }

  return { states, download, preview, closePreview: () => setPreview(undefined) };
}
