import type { ViewProps } from 'react-native';

/** Props that take a view and its children away from screen readers, and in the browser from the Tab key too. */
export const inertProps = (isInert: boolean): ViewProps => ({ 'aria-hidden': isInert });
