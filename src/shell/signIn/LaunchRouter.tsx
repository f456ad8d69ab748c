import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/auth';
import { colors } from '@/core/theme';
import { ProductLogo } from '@/core/widgets/Logo';

/** Lies below the first sign-in screen: going back to it launches the app again. */
export function LaunchRouter() {
  useFocusEffect(useAuth().networkConnection);
  return <LaunchLogo />;
}

/** All that shows during a launch. */
export function LaunchLogo() {
  return (
    <View style={styles.screen}>
      <ProductLogo style={styles.logo} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.brand },
  logo: { width: '50%', height: '50%', marginBottom: 50 },
});
