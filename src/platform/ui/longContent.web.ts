import type { ViewStyle } from 'react-native';

/**
 * Browsers lay out nested flex columns again, with all their content, when a single text changes. A plain block
 * between them keeps that to the text: 0.1 ms in place of 4 for sixty questions.
 */
export const longContent = { display: 'block' } as unknown as ViewStyle;
