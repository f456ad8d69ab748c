import type { ViewStyle } from 'react-native';

/** For the content container of a scroll view with very much in one child. Only the browser needs anything. */
export const longContent: ViewStyle = {};
