import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { everyNavigator } from '@/core/navigation/everyNavigator';
import { LaunchRouter } from './LaunchRouter';
import type { AuthScreens } from './screens';
import { type SignInScreens, signInScreens } from './screens';

const Stack = createNativeStackNavigator<AuthScreens>();

/** The screens before a home. */
export function AuthStack() {
  return (
    <Stack.Navigator {...everyNavigator} screenOptions={{ headerShown: false }}>
      <Stack.Screen name="WebAuthLoading" component={LaunchRouter} />
      {Object.entries(signInScreens).map(([name, getComponent]) => (
        <Stack.Screen key={name} name={name as keyof SignInScreens} getComponent={getComponent} />
      ))}
    </Stack.Navigator>
  );
}
