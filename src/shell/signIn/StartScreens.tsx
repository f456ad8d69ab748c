import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { productLogo } from '@/core/constants/pictures';
import { colors } from '@/core/theme';
import type { AuthScreenProps } from '../auth';

/** The product's logo, on the way to the sign-in. */
export function AuthLoading({ navigation }: AuthScreenProps<'AuthLoading'>) {
  useEffect(() => navigation.navigate('SignIn'), [navigation]);
  return (
    <View style={styles.splash}>
      <Image source={productLogo} style={styles.logo} resizeMode="contain" />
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
