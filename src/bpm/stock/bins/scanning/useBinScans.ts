import { useRef, useState } from 'react';
import { isSuccess } from '@/core/backend/result';
import type { ScanCountResult } from '@/core/scanning/useScanQueue';
import { tell, toast } from '@/platform/feedback';
import { type BinItemLine, lineToRaise, scannedLine, withUnits } from './lines';
import { checkStock, findBin, findItem, reasonOf, type ScannedBin } from './lookups';
import { type BinSide, type Mode, takesFromBin } from './modes';

export type ScanTarget = BinSide | 'item';
export type Lines = readonly BinItemLine[];

/** Resolves with the reason when the code wasn't taken. */
type Scan = Promise<string | undefined>;

export type Opening = { toBin?: ScannedBin; lines?: Lines };

/** The chosen bins, the counted lines, and what a scanned code does to them. */
export function useBinScans(mode: Mode, opening: Opening) {
  const [bins, setBins] = useState<Partial<Record<BinSide, ScannedBin>>>({ toBin: opening.toBin });
  const [lines, setLines] = useState<Lines>(opening.lines ?? []);
  const [target, setTarget] = useState<ScanTarget | undefined>(mode.hasFixedBin ? 'item' : undefined);
  const [isScanning, setScanning] = useState(false);
  // Codes that are still queued when the scanner closes go to the handler of its last render.
  const latestLines = useRef(lines);

  function changeLines(change: (current: Lines) => Lines) {
    latestLines.current = change(latestLines.current);
    setLines(latestLines.current);
  }

  async function scanBin(side: BinSide, code: string): Scan {
    const found = await findBin(code);
    if (!isSuccess(found)) {
      void tell(`${reasonOf(found)} Failed!`);
      return reasonOf(found);
    }
    const bin = found.Response;
    const other = side === 'fromBin' ? bins.toBin : bins.fromBin;
    if (bin.binId === other?.binId) return alerted("From and To Bin can't be same!");
    setBins((before) => ({ ...before, [side]: bin }));
    if (side === 'fromBin' && !mode.isOrder) changeLines((all) => all.filter(({ binId }) => binId === bin.binId));
    return undefined;
  }

  async function scanItem(barcode: string): Scan {
    const item = { barcode, binId: (takesFromBin(mode) ? bins.fromBin : bins.toBin)?.binId ?? '' };
    const { line, refusal } = lineToRaise(latestLines.current, item, { isOrder: mode.isOrder ?? false });
    if (refusal) return alerted(refusal);

    const details = await findItem(barcode);
    if (!isSuccess(details)) return reasonOf(details);
    const units = (line?.units ?? 0) + 1;
    const shortage = takesFromBin(mode) ? await checkStock(item, units) : undefined;
    if (shortage) return shortage;

    changeLines((all) =>
      line ? withUnits(all, line, units) : [...all, scannedLine(details.Response, barcode, item.binId)],
    );
    return undefined;
  }

  async function scan(scanned: ScanTarget, code: string): Scan {
    if (code === '') return 'Barcode missing!!';
    return scanned === 'item' ? scanItem(code) : scanBin(scanned, code);
  }

  return {
    bins,
    lines,
    changeLines,
    /** What the scanner is open for. */
    target,
    /** A code is being looked up, perhaps behind a scanner that was closed. */
    isScanning,
    openScanner(wanted: ScanTarget) {
      if (wanted === 'item' && takesFromBin(mode) && !bins.fromBin) toast('Please select Bin');
      else setTarget(wanted);
    },
    closeScanner: () => setTarget(undefined),
    async onCode(scanned: ScanTarget, code: string): Promise<ScanCountResult> {
      setScanning(true);
      const reason = await scan(scanned, code).finally(() => setScanning(false));
      if (scanned !== 'item') setTarget(undefined);
      return { isCounted: reason === undefined, message: reason ?? '' };
    },
  };
}

function alerted(reason: string) {
  void tell(reason);
  return reason;
}
