import type { StyleProp, ViewStyle } from 'react-native';
import { CheckMark } from '@/core/forms/Option';

/** The selection mark of a shift, a team member or a store. */
export function RadioDot({ selected, style }: { selected: boolean; style?: StyleProp<ViewStyle> }) {
  return <CheckMark checked={selected} style={style} />;
}
