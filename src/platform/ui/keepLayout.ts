import type { RefCallback } from 'react';
import type { View } from 'react-native';

/** A ref for a view that must keep its size while another screen covers it. Only the browser needs anything. */
export const keepLayout: RefCallback<View> = () => {};
