import { useRef } from 'react';
import { toast } from '@/platform/feedback';
import { vibrate } from '@/platform/vibrate';

/** From one of a scanner's keys to the next, with time for a render. People type a few digits so fast, but no code. */
const keyMs = 100;
const codeKeys = 6;
/** Some scanners enter the code in one piece, as pasting does a figure. */
const codeText = /[\w-]{8}/;

/**
 * For a field that holds a quantity or an amount. A hardware scanner types into whatever has the focus: its code leaves
 * the former text in place. Length alone doesn't show a code, since a field may cut each digit to the stock as it comes;
 * the speed does.
 */
export function useTypedFigure(value: string, onChange: (text: string) => void) {
  const burst = useRef({ former: value, latest: value, keys: 0, isCode: false, endedAt: Number.NEGATIVE_INFINITY });
  const isOver = () => performance.now() - burst.current.endedAt > keyMs;

  return {
    change(text: string) {
      const isDeletion = text.length < Math.min(value.length, burst.current.latest.length);
      const { former, keys, isCode } =
        isOver() || isDeletion ? { former: value, keys: 0, isCode: false } : burst.current;
      const isScanned = isCode || keys + 1 >= codeKeys || codeText.test(text);
      burst.current = { former, latest: text, keys: keys + 1, isCode: isScanned, endedAt: performance.now() };
      onChange(isScanned ? former : text);
      if (!isScanned || isCode) return;
      toast('Scanned code not counted!');
      vibrate(2000);
    },
    /** For the field's Enter, which is then the scanner's. */
    isScanning: () => burst.current.isCode && !isOver(),
  };
}
