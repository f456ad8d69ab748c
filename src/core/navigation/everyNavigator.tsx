import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { holdTaps } from '@/core/focus/tapHold';
import { useFocus } from '@/core/focus/useFocus';
import { DrawerButton } from '@/core/frame/DrawerButton';
import { Screen } from '@/core/frame/Screen';
import { ErrorBoundary } from './ErrorBoundary';
import { leavesOwnScreen } from './ownScreen';

/**
 * What every stack and tab navigator has in common: a render error stays within its screen, a screen change holds taps,
 * and a screen that leaves late leaves only itself.
 */
export const everyNavigator = {
  screenLayout: ({ route, children }: { route: { name: string }; children: ReactNode }) => (
    <GuardedScreen name={route.name}>{children}</GuardedScreen>
  ),
  UNSTABLE_router: leavesOwnScreen,
};

function GuardedScreen({ name, children }: { name: string; children: ReactNode }) {
  useFocus(holdTaps);
  return (
    <ErrorBoundary name={name} frame={(message) => <FailedScreen>{message}</FailedScreen>}>
      {children}
    </ErrorBoundary>
  );
}

function FailedScreen({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  // A home has no way back, but its drawer leads to the other modules and to "Log out".
  const menu = <DrawerButton navigation={navigation} />;
  return (
    <Screen title="Something went wrong" left={navigation.canGoBack() ? undefined : menu}>
      {children}
    </Screen>
  );
}
