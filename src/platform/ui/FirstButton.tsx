import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * An unseen button, to stand before all others of a window. A key that meets no focus gives it to the first that can have
 * it, and Enter then presses that.
 */
export function FirstButton({ onPress }: { onPress: () => void }): ReactNode {
  return <View focusable importantForAccessibility="no" onClick={onPress} style={styles.unseen} />;
}

// Android gives no focus to a view without a size.
const styles = StyleSheet.create({ unseen: { position: 'absolute', top: 0, left: 0, width: 1, height: 1 } });
