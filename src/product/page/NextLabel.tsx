import type { Screens } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';

type Props = { navigation: { replace(name: 'BPMProductDetails', params: Screens['BPMProductDetails']): void } };

/** Looks up the next customer's label, which is scanned over the last product, or over "Not Found". */
export const NextLabel = ({ navigation }: Props) => (
  <StrayCodes
    onScan={(code) => navigation.replace('BPMProductDetails', { params: { barcode: code.trim(), fromFlag: 'scan' } })}
  />
);
