import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { ScreenBody } from '@/core/frame/Screen';
import { colors, divider, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { tell } from '@/platform/feedback';
import { SwipeActionsRow } from './SwipeActionsRow';

const short = 'Lorem ipsum dolor sit amet. Sed do eiusmod tempor incididunt ut labore et dolore magna aliqua.';
const medium = 'Ut enim ad minim veniam. Quis nostrud exercitation ullamco laboris. Nisi ut aliquip ex ea commodo.';
const long = `Duis aute irure dolor in voluptate velit. Excepteur sint occaecat cupidatat non proident. ${short}`;

const messages = [
  { from: 'Asha Verma', when: '3:11 PM', message: long },
  { from: 'Daniel Brooks', when: '11:46 AM', message: short },
  { from: 'Farah Khan', when: '6:06 AM', message: medium },
  { from: 'Imran Sheikh', when: 'Yesterday', message: long },
  { from: 'Lena Fischer', when: '2 days ago', message: short },
  { from: 'Rohan Das', when: '2 days ago', message: medium },
  { from: 'Asha Verma', when: 'Week ago', message: short },
  { from: 'Rohan Das', when: '2 weeks ago', message: long },
];

/** An inbox in which every other row reveals actions when swiped. */
export function SwipeRND() {
  return (
    <ScreenBody header={null}>
      <GestureHandlerRootView>
        <ScrollView>
          {messages.map((message, index) => {
            const Wrapper = index % 2 === 0 ? SwipeActionsRow : Swipeable;
            return (
              <Wrapper key={message.from + message.when}>
                <MessageRow {...message} />
              </Wrapper>
            );
          })}
        </ScrollView>
      </GestureHandlerRootView>
    </ScreenBody>
  );
}

function MessageRow({ from, when, message }: (typeof messages)[number]) {
  return (
    <View style={styles.row}>
      <Touchable onPress={() => tell(from)} style={styles.content}>
        <View style={styles.top}>
          <Text variant="title">{from}</Text>
          <Text variant="caption" tone="soft" strong>{`${when} ❭`}</Text>
        </View>
        <Text tone="soft" numberOfLines={2}>
          {message}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...divider.bottom, backgroundColor: colors.card },
  content: { minHeight: 80, gap: space(1), paddingHorizontal: space(4), paddingVertical: space(3) },
  top: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
