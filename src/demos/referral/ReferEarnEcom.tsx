/*
 * Lays out a referral page with a drawn picture, two offer buttons and a bottom bar that imitates
 * tabs. The offers and the tabs come from constant lists, and their taps go through openByName
 * with a plain route name. The page has no state, and the current tab is found by comparing names.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { ScreenBody } from '@/core/frame/Screen';
import { openByName } from '@/core/navigation/navigation';
import { colors, space, touch } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { CountBadge } from '@/core/widgets/CountBadge';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { noEffect } from '../noEffect';

/**
 * Both offers open the same route, and the flag is what tells them apart. It also serves as the
 * key.
 */
const offers = [
  { title: 'SELL AT YOUR PRICE', flag: 'SellAtYourPrice' },
  { title: 'SHARE & EARN', flag: 'ShareAndEarn' },
];

/**
 * The name is both caption and key, so it must be unique, while icons may repeat. An icon from
 * another set needs its family, as "Tasks" shows.
 */
const barItems = [
  { name: 'Dashboard', icon: 'home', target: 'Home' },
  { name: 'Tasks', icon: 'account-group-outline', family: 'MaterialCommunityIcons', target: 'TasksCustomer' },
  { name: 'Performance', icon: 'chatbubbles', target: 'CustomerModel' },
  { name: 'Earn', icon: 'chatbubbles', target: 'ReferEarnEcom' },
  { name: 'Hello', icon: 'notifications-outline', target: 'HelloEcom', hasBadge: true },
];

/** A sketch of a referral programme. None of the other screens that it names exists, so taps lead nowhere. */
export function ReferEarnEcom() {
  return (
    <ScreenBody header={null} footer={<BottomBar />} scroll>
      <View style={styles.pitch}>
        <Text role="heading" variant="heading" center>
          Refer Your Friend & Earn 10% Commission
        </Text>
        <FriendsPicture />
        <Text tone="soft" center>
          Refer the KORVANTIS app to your friends. Earn flat 10% commission whenever they purchase the app.
        </Text>
        <Text variant="heading">Your Referral Code</Text>
      </View>
      {offers.map(({ title, flag }) => (
        <Button key={flag} kind="outline" title={title} onPress={() => openByName('ProductListEcom', { flag })} />
      ))}
      <Button title="START EARNING" onPress={noEffect} />
    </ScreenBody>
  );
}

/** Two people, with a gift between them. */
function FriendsPicture() {
  // Later shapes cover earlier ones, so the soft disc comes first. Each body is a half circle of
  // radius 35 centred below its head: the left one runs from x 10 to 80, around the head at 45,
  // and the right one from 160 to 230, around 195. The gift spans 96 to 144, centred on 120 like
  // the disc. Its ribbon crosses the full box, 44 down and 48 across, and the bow's two loops
  // start just above it. Moving one part means moving its partners by the same amount.
  return (
    <Svg width={240} height={150} viewBox="0 0 240 150" aria-hidden>
      <Circle cx={120} cy={75} r={75} fill={colors.brandSoft} />
      <Circle cx={45} cy={62} r={20} fill={colors.brand} />
      <Path d="M10 125a35 35 0 0 1 70 0z" fill={colors.brand} />
      <Circle cx={195} cy={62} r={20} fill={colors.good} />
      <Path d="M160 125a35 35 0 0 1 70 0z" fill={colors.good} />
      <Rect x={96} y={58} width={48} height={44} rx={6} fill={colors.star} />
      <Path d="M120 58v44M96 74h48" stroke={colors.card} strokeWidth={4} />
      <Path d="M120 57c-24 0-12-26 0 0c12-26 24 0 0 0" fill="none" stroke={colors.star} strokeWidth={4} />
    </Svg>
  );
}

function BottomBar() {
  return (
    <View role="tablist" style={styles.bar}>
      {barItems.map(({ name, icon, family, target, hasBadge }) => {
        // True for "Earn" alone, whose target is this page. It drives the colour, the bold caption
        // and the selected state together.
        const isCurrent = target === 'ReferEarnEcom';
        const color = isCurrent ? colors.brand : colors.textSoft;
        // The count is fixed at 0, and showsZero is set just for "Hello", which is how that tab
        // alone asks for a visible zero. The caption is held to one line and does not grow with
        // the system's font size, because five tabs share the width: on a screen 360 wide, each
        // has 72.
        return (
          <Touchable
            key={name}
            role="tab"
            aria-label={name}
            aria-selected={isCurrent}
            onPress={() => openByName(target)}
            style={styles.item}
          >
            <View>
              <Icon name={icon} family={family} color={color} />
              <CountBadge count={0} showsZero={hasBadge} />
            </View>
            <Text variant="caption" strong={isCurrent} style={{ color }} numberOfLines={1} maxFontSizeMultiplier={1}>
              {name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The pitch grows to take the spare height, which pushes the buttons to the bottom of a tall
 * screen.
 */
const styles = StyleSheet.create({
  pitch: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(5) },
  // Takes back the footer's side padding, which "Performance" needs on a small phone.
  bar: { flexDirection: 'row', marginHorizontal: -space(4) },
  item: { flex: 1, minHeight: touch.min, alignItems: 'center', gap: 2 },
});
