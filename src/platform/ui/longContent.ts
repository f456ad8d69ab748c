import type { ViewStyle } from 'react-native';

/** For the content container of a scroll view with one very large child. Only the browser needs anything. */
export const longContent: ViewStyle = {};
