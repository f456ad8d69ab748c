import { toast } from '@/platform/feedback';
import { vibrate } from '@/platform/vibrate';

/** For a scanned code where none is taken. */
export function reportStrayCode() {
  toast('Scanned code not counted!');
  vibrate(2000);
}
