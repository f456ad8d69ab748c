import { Dimensions, PixelRatio } from 'react-native';

// The app is locked to portrait, so the size is read once.
const { width, height } = Dimensions.get('window');

/** A percentage of the window's width, snapped to a physical pixel. */
export const widthToDp = (percent: number) => PixelRatio.roundToNearestPixel((width * percent) / 100);

/** A percentage of the window's height, snapped to a physical pixel. */
export const heightToDp = (percent: number) => PixelRatio.roundToNearestPixel((height * percent) / 100);
