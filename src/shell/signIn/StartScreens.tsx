import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { ProductLogo } from '@/core/widgets/Logo';
import type { AuthScreenProps } from './screens';

/** The product's logo, on the way to the sign-in. */
export function AuthLoading({ navigation }: AuthScreenProps<'AuthLoading'>) {
  useEffect(() => navigation.navigate('SignIn'), [navigation]);
  return (
    <View style={styles.splash}>
      <ProductLogo style={styles.logo} />
    </View>
  );
}

/** Empty: accounts are created by the tenant's administrators. */
export function SignUp() {
  return <View />;
}

const styles = StyleSheet.create({
  splash: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.brand },
  logo: { width: '80%', height: '50%' },
});
