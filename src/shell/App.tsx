import { SafeAreaProviderCompat } from '@react-navigation/elements';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorBoundary } from '@/core/navigation/ErrorBoundary';
import { TapGuard } from '@/core/navigation/TapGuard';
import { CodesToCheck } from '@/core/scanning/CodesToCheck';
import { colors } from '@/core/theme';
import { AuthRoot } from './AuthRoot';
import { GlobalUIOverlay } from './GlobalUIOverlay';
import { storePushToken } from './push/deviceToken';
import { exposeTestHooks } from './testHooks';
import { AppUpdates } from './updates/AppUpdates';

export function App() {
  useEffect(() => {
    exposeTestHooks();
    storePushToken();
  }, []);

  return (
    <View style={styles.fill}>
      {/* Without metrics it would render nothing until the device has reported its own. */}
      <SafeAreaProvider initialMetrics={SafeAreaProviderCompat.initialMetrics}>
        <StatusBand />
        <ErrorBoundary name="the app">
          <CodesToCheck />
          <AuthRoot />
          <GlobalUIOverlay />
          <AppUpdates />
        </ErrorBoundary>
        <TapGuard />
      </SafeAreaProvider>
    </View>
  );
}

/** The strip behind the system's status bar; every header below it has the same colour. */
function StatusBand() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ height: top, backgroundColor: colors.brand }}>
      <StatusBar style="light" />
    </View>
  );
}

const styles = StyleSheet.create({
  // The open drawer pushes the screen past the edge; a browser would widen the page for it.
  fill: { flex: 1, overflow: 'hidden' },
});
