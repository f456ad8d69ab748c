import { Vibration } from 'react-native';

export function vibrate(milliseconds: number) {
  Vibration.vibrate(milliseconds);
}
