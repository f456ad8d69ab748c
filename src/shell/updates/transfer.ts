import { GetRoundOffValue } from '@/core/values/numbers';

/** The progress of an upload or a download, for display. Not every service reports the sizes. */
export type Transfer = { amount?: string; percent: number };

export function transferOf(done: number, total: number): Transfer {
  return {
    amount: `${sizeText(done)}/${sizeText(total)}`,
    percent: total > 0 ? Math.round(100 * GetRoundOffValue(done / total, 1)) : 0,
  };
}

function sizeText(bytes: number) {
  if (bytes >= 1_000_000) return `${GetRoundOffValue(bytes / 1_000_000, 1)} MB`;
  if (bytes >= 1000) return `${GetRoundOffValue(bytes / 1000, 1)} KB`;
  return `${bytes} Bytes`;
}
