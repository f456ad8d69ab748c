import { useWindowDimensions } from 'react-native';
import { PicturePager } from '@/core/pagers/PicturePager';
import { space } from '@/core/theme';

/** Two thirds of the window high, or less on a tall phone, where a 4:5 photo wouldn't fill that. */
export function Pictures({ uris }: { uris: string[] }) {
  const window = useWindowDimensions();
  const height = Math.min((window.height * 2) / 3, ((window.width - space(8)) * 5) / 4);
  return <PicturePager key={uris.length} uris={uris.length > 0 ? uris : [null]} height={height} />;
}
