import { createDrawerNavigator, type DrawerScreenProps, useDrawerStatus } from '@react-navigation/drawer';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { type ReactNode, useReducer, useState } from 'react';
import { LogBox, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { navigationRef } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { IconButton } from '@/core/widgets/IconButton';
import { Message } from '@/core/widgets/Message';
import { inertProps } from '@/platform/ui/inert';
import { AuthContext, authReducer, createAuth, initialAuthState, useAuth } from './auth';
import { DrawerContent } from './drawer/DrawerContent';
import { DrawerContentB2B } from './drawer/DrawerContentB2B';
import { HomeStack } from './HomeStack';
import { AuthStack } from './signIn/AuthStack';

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

  return (
    <AuthContext value={auth}>
      {/* A name that nobody registered opens nothing. */}
      <NavigationContainer
        documentTitle={{ enabled: false }}
        ref={navigationRef}
        theme={theme}
        onUnhandledAction={() => {}}
      >
        {state.isLoading ? (
          <AuthStack isUnbound={state.isUnbound} />
        ) : (
          <RootDrawer appType={state.appType} homeStackInitialRoute={state.homeStackInitialRoute} />
        )}
      </NavigationContainer>
    </AuthContext>
  );
}

type DrawerScreens = { HomeStack: { homeStackInitialRoute: string; appType: string } };

const Drawer = createDrawerNavigator<DrawerScreens>();

function RootDrawer({ appType, homeStackInitialRoute }: { appType: string; homeStackInitialRoute: string }) {
  const { width } = useWindowDimensions();
  const isFront = appType === 'bpm1' || appType === 'b2b1';
  const Content = appType === 'b2b1' ? DrawerContentB2B : DrawerContent;
  return (
    <Drawer.Navigator
      screenLayout={({ children }) => <BesideDrawer>{children}</BesideDrawer>}
      drawerContent={(props) => <Content {...props} />}
      screenOptions={{
        headerShown: false,
        drawerType: isFront ? 'front' : 'slide',
        drawerStyle: { width: Math.min(0.6 * width, 320) },
      }}
    >
      <Drawer.Screen
        name="HomeStack"
        component={homeStackInitialRoute ? HomeStack : NoHome}
        initialParams={{ homeStackInitialRoute, appType }}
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

/** The account names an app type that this app doesn't know. The drawer leads to its other modules. */
function NoHome({ navigation, route }: DrawerScreenProps<DrawerScreens, 'HomeStack'>) {
  const { signOut } = useAuth();
  const { appType } = route.params;
  const menu = <IconButton icon="menu" label="Open menu" color={colors.onBrand} onPress={navigation.openDrawer} />;
  return (
    <Screen title="KORVANTIS" left={menu} footer={<Button title="Log out" onPress={signOut} />}>
      <Message
        text="There is no home for your account yet."
        hint={`Ask your administrator to check its modules${appType ? ` ("${appType}")` : ''}.`}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
