import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenLayout } from '@/core/navigation/screenLayout';
import { LaunchRouter } from './LaunchRouter';
import type { AuthScreens } from './screens';
import { type SignInScreens, signInScreens } from './screens';

const Stack = createNativeStackNavigator<AuthScreens>();

/** The screens before a home: the launch router decides which of them a start leads to. */
export function AuthStack({ isUnbound }: { isUnbound: boolean }) {
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName="WebAuthLoading"
      screenOptions={{ headerShown: false }}
    >
      <Stack.Screen name="WebAuthLoading">{(props) => <LaunchRouter {...props} isUnbound={isUnbound} />}</Stack.Screen>
      {Object.entries(signInScreens).map(([name, getComponent]) => (
        <Stack.Screen key={name} name={name as keyof SignInScreens} getComponent={getComponent} />
      ))}
    </Stack.Navigator>
  );
}
