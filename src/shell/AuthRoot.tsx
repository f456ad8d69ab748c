import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import { DefaultTheme, getFocusedRouteNameFromRoute, NavigationContainer } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useReducer, useState } from 'react';
import { LogBox, StyleSheet, useWindowDimensions, View } from 'react-native';
import { navigationRef } from '@/core/navigation/navigation';
import { AuthContext } from '@/core/session/auth';
import { colors } from '@/core/theme';
import { AfterFirstPaint } from '@/core/widgets/AfterFirstPaint';
import { inertProps } from '@/platform/ui/inert';
import { authReducer, createAuth, initialAuthState } from './auth';
import { DrawerContent } from './drawer/DrawerContent';
import { DrawerContentB2B } from './drawer/DrawerContentB2B';
import { HomeStack } from './HomeStack';
import { AuthStack } from './signIn/AuthStack';
import { LaunchLogo } from './signIn/LaunchRouter';
import { launch } from './signIn/launch';

// Screens return results to one another through functions in route parameters. Links and stored navigation states, which
// those would break, aren't used.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: colors.brand, background: colors.page, text: colors.text },
};

/** The sign-in side while nobody is signed in, else the home of the user's app type beside its drawer. */
export function AuthRoot() {
  const [state, dispatch] = useReducer(authReducer, initialAuthState);
  const [auth] = useState(() => createAuth(dispatch));
  const { isLoading, signInStart } = state;
  const isLaunching = isLoading && !signInStart;

  // The device can read while the logo is painted.
  useLayoutEffect(() => {
    if (isLaunching) launch(auth).then((screen) => screen && dispatch({ type: 'SIGN_IN_START', screen }));
  }, [auth, isLaunching]);

  // No navigator for the logo: it would only delay the home.
  if (isLaunching) return <LaunchLogo />;
  return (
    <AuthContext value={auth}>
      {/* A name that nobody registered opens nothing. */}
      <NavigationContainer
        key={signInStart ? 'signIn' : 'home'}
        initialState={signInStart && { routes: [{ name: 'WebAuthLoading' }, { name: signInStart }] }}
        documentTitle={{ enabled: false }}
        ref={navigationRef}
        theme={theme}
        onUnhandledAction={() => {}}
      >
        {isLoading ? (
          <AuthStack />
        ) : (
          <RootDrawer appType={state.appType} homeStackInitialRoute={state.homeStackInitialRoute} />
        )}
      </NavigationContainer>
    </AuthContext>
  );
}

type DrawerScreens = { HomeStack: { homeStackInitialRoute: string } };

const Drawer = createDrawerNavigator<DrawerScreens>();

function RootDrawer({ appType, homeStackInitialRoute }: { appType: string; homeStackInitialRoute: string }) {
  const { width } = useWindowDimensions();
  const isFront = appType === 'bpm1' || appType === 'b2b1';
  const Content = appType === 'b2b1' ? DrawerContentB2B : DrawerContent;
  return (
    <Drawer.Navigator
      screenLayout={({ children }) => <BesideDrawer>{children}</BesideDrawer>}
      drawerContent={(props) => (
        <AfterFirstPaint>
          <Content {...props} />
        </AfterFirstPaint>
      )}
      screenOptions={{
        headerShown: false,
        drawerType: isFront ? 'front' : 'slide',
        drawerStyle: { width: Math.min(0.6 * width, 320) },
      }}
    >
      <Drawer.Screen
        name="HomeStack"
        component={HomeStack}
        initialParams={{ homeStackInitialRoute }}
        options={({ route }) => {
          const screen = getFocusedRouteNameFromRoute(route) ?? homeStackInitialRoute;
          // Over a form, a swipe or a signature could open it, and its rows would drop the form unasked.
          return screen === homeStackInitialRoute ? {} : { swipeEnabled: false };
        }}
      />
    </Drawer.Navigator>
  );
}

/** The open drawer has the keyboard focus to itself. */
function BesideDrawer({ children }: { children: ReactNode }) {
  const isCovered = useDrawerStatus() === 'open';
  return (
    <View {...inertProps(isCovered)} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
