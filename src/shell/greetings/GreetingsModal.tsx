import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { get } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { logError } from '@/core/log';
import { ScreenModal } from '@/core/modals/ScreenModal';
import { SetAsyncUserGreetings, SetGlobalConstantsUserMessages } from '@/core/session/persistence';
import { currentUser, SetGlobalConstants, useUser } from '@/core/session/session';
import { type GreetingItem, greetingItem } from '@/core/session/user';
import { colors, radius, space } from '@/core/theme';
import { Avatar } from '@/core/widgets/Avatar';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { settings } from '@/settings';
import { greetingCards, markShown, nextGreeting } from './greetings';

/** The user's birthday and congratulation cards, one after the other, each until they say thanks. */
export function GreetingsModal() {
  const [greeting, setGreeting] = useState<GreetingItem>();

  const showNext = () => {
    const next = nextGreeting(currentUser().UserMessages);
    setGreeting(next.greeting);
    keep(next.greetings);
    SetAsyncUserGreetings();
  };

  const onLoaded = useEffectEvent(showNext);
  useEffect(() => {
    loadGreetings()
      .then((isLoaded) => isLoaded && onLoaded())
      .catch((error) => logError(error, 'Greetings'));
  }, []);

  return (
    <ScreenModal transparent animationType="fade" visible={greeting !== undefined} onRequestClose={() => {}}>
      <View style={styles.dim}>{greeting && <GreetingCard greeting={greeting} onThanks={showNext} />}</View>
    </ScreenModal>
  );
}

async function loadGreetings() {
  await SetGlobalConstantsUserMessages();
  const result = await get('get_user_special_alerts', '', listUnder('data', greetingItem));
  if (!isSuccess(result)) return false;
  keep(markShown(result.Response, currentUser().UserMessages));
  return true;
}

const keep = (UserMessages: GreetingItem[]) => SetGlobalConstants({ UserData: { ...currentUser(), UserMessages } });

function GreetingCard({ greeting, onThanks }: { greeting: GreetingItem; onThanks: () => void }) {
  const user = useUser();
  const designation =
    greetingCards[greeting.data_type]?.showsDesignation && user.Designation ? ` (${user.Designation})` : '';
  const background = greeting.image_url || settings.greetingPicture;
  return (
    <View style={styles.card} aria-modal>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" variant="figure" tone="brand" center>
          {greeting.data_title}
        </Text>
        <View style={styles.pictures}>
          {background ? (
            <Picture
              uri={background}
              fallback={settings.greetingPicture}
              style={[StyleSheet.absoluteFill, styles.background]}
            />
          ) : (
            <Festoon />
          )}
          <Avatar name={user.UserName} uri={user.ProfilePicUrl} size={100} />
        </View>
        <Text variant="heading" strong center>
          Dear {greeting.data_user_name}
          {designation}
        </Text>
        <Text variant="title" tone="brand" center>
          {greeting.data_special_text}
        </Text>
        <Text tone="soft" center>
          {greeting.data_message}
        </Text>
      </ScrollView>
      <Button title="THANKS" onPress={onThanks} />
    </View>
  );
}

const ornaments = [
  { name: 'balloon', size: 34, left: '8%', top: '16%' },
  { name: 'star', size: 16, left: '24%', top: '62%' },
  { name: 'sparkles', size: 26, left: '74%', top: '14%' },
  { name: 'gift', size: 28, left: '84%', top: '58%' },
] as const;

/** Decorates a greeting without a picture. */
function Festoon() {
  return ornaments.map(({ name, size, left, top }) => (
    <View key={name} style={{ position: 'absolute', left, top }}>
      <Icon name={name} size={size} color={colors.accent} />
    </View>
  ));
}

const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space(6), backgroundColor: colors.dim },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '100%',
    gap: space(4),
    padding: space(4),
    borderRadius: radius.card + space(1),
    backgroundColor: colors.card,
  },
  content: { alignItems: 'center', gap: space(2) },
  pictures: {
    alignSelf: 'stretch',
    height: 180,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: space(2),
    borderRadius: radius.card,
    backgroundColor: colors.brandSoft,
    overflow: 'hidden',
  },
  background: { borderRadius: 0 },
});
