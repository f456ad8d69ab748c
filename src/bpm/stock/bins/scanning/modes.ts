import type { SubmissionName } from './submissions';

export type BinSide = 'fromBin' | 'toBin';

export type Mode = {
  title: string;
  /** The bins that the screen shows. With a from bin, items leave it, so every count is checked against its stock. */
  bins: readonly BinSide[];
  /** The bin comes with the route, and the scanner opens at once. */
  hasFixedBin?: boolean;
  /** The lines are an order's: scans add none, and they outlast a change of bin. */
  isOrder?: boolean;
  submissions: readonly SubmissionName[];
};

export const modes = {
  BTBTransfer: { title: 'BTB Transfer', bins: ['fromBin', 'toBin'], submissions: ['transfer'] },
  binItems: { title: 'Bin Items', bins: ['toBin'], hasFixedBin: true, submissions: ['add', 'reduce', 'replace'] },
  pick: { title: 'Pick Items', bins: ['fromBin'], isOrder: true, submissions: ['pick'] },
  unknown: { title: 'BTB Transfer', bins: [], submissions: [] },
} satisfies Record<string, Mode>;

export const takesFromBin = (mode: Mode) => mode.bins.includes('fromBin');
