import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { AuthScreens } from '../auth';
import { LaunchRouter } from './LaunchRouter';

const Stack = createNativeStackNavigator<AuthScreens>();

/** The screens before a home: the launch router decides which of them a start leads to. */
export function AuthStack({ isUnbound }: { isUnbound: boolean }) {
  return (
    <Stack.Navigator initialRouteName="WebAuthLoading" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="WebAuthLoading">{(props) => <LaunchRouter {...props} isUnbound={isUnbound} />}</Stack.Screen>
      <Stack.Screen name="Configuration" getComponent={() => require('./Configuration').Configuration} />
      <Stack.Screen name="WebLogin" getComponent={() => require('./WebLogin').WebLogin} />
      <Stack.Screen name="WebError" getComponent={() => require('./WebError').WebError} />
      <Stack.Screen name="AuthLoading" getComponent={() => require('./OtpScreens').AuthLoading} />
      <Stack.Screen name="SignIn" getComponent={() => require('./SignIn').SignIn} />
      <Stack.Screen name="SignUp" getComponent={() => require('./OtpScreens').SignUp} />
      <Stack.Screen name="OlvaneNumber" getComponent={() => require('./OtpScreens').OlvaneNumber} />
      <Stack.Screen name="OlvaneOTP" getComponent={() => require('./OtpScreens').OlvaneOTP} />
    </Stack.Navigator>
  );
}
