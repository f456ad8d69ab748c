import { useNavigation } from '@react-navigation/native';
import { DrawerButton } from '@/core/frame/DrawerButton';
import { Screen } from '@/core/frame/Screen';
import { useAuth } from '@/core/session/auth';
import { useSession } from '@/core/session/session';
import { Button } from '@/core/widgets/Button';
import { Message } from '@/core/widgets/Message';

/** The first screen of an app type without a home. The drawer leads to the account's other modules. */
export function NoHome() {
  const navigation = useNavigation();
  const { signOut, clearConfig } = useAuth();
  const appType = useSession((session) => session.AppType);
  return (
    <Screen
      title="KORVANTIS"
      left={<DrawerButton navigation={navigation} />}
      footer={<Button title="GO TO CONFIGURATION" onPress={clearConfig} />}
    >
      <Message
        text="There is no home for your account yet."
        hint={`Ask your administrator to check its modules${appType ? ` ("${appType}")` : ''}.`}
        action={{ label: 'Log out', onPress: signOut }}
      />
    </Screen>
  );
}
