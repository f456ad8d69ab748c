import { useNavigation, useRoute } from '@react-navigation/native';
import { Message } from '@/core/widgets/Message';
import { Screen } from '@/core/widgets/Screen';

export function ComingSoon() {
  const { name } = useRoute();
  const navigation = useNavigation();
  const back = navigation.canGoBack() ? { label: 'Go back', onPress: navigation.goBack } : undefined;
  return (
    <Screen title={plainName(name)}>
      <Message
        icon="construct-outline"
        text="This part of the app is still being built."
        hint="It will open here once it is ready."
        action={back}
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
