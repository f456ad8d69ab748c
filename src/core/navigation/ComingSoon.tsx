import { DrawerActions, useNavigation, useRoute } from '@react-navigation/native';
import { Screen } from '@/core/frame/Screen';
import { Message } from '@/core/widgets/Message';

export function ComingSoon() {
  const { name } = useRoute();
  const navigation = useNavigation();
  // As a home it has nothing to go back to, but the menu leads to the other modules.
  const action = navigation.canGoBack()
    ? { label: 'Go back', onPress: navigation.goBack }
    : { label: 'Open menu', onPress: () => navigation.dispatch(DrawerActions.openDrawer()) };
  return (
    <Screen title={plainName(name)}>
      <Message
        icon="construct-outline"
        text="This part of the app is still being built."
        hint="It will open here once it is ready."
        action={action}
      />
    </Screen>
  );
}

/** "BPMTaskList" -> "Task List" */
function plainName(route: string) {
  return route
    .replace(/^(BPMAdmin|BPM|WMS|POS|PRO|B2B)(?=[A-Z])/, '')
    .replace(/([a-z\d])([A-Z])|([A-Z])(?=[A-Z][a-z])/g, '$1$3 $2')
    .replace(/^[a-z]/, (first) => first.toUpperCase());
}
