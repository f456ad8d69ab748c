import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, radius, shadow, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { isWebAddress } from '@/platform/links';
import { widthToDp } from '../screenSize';
import type { TimelineRow, ViewMessage } from './timeline';

export interface MessageLook {
  /** Beside the last message of another sender's run. */
  avatar: ReactNode;
  avatarSize: number;
  showsNames?: boolean;
  bubbleStyle?: StyleProp<ViewStyle>;
  ownBubbleStyle?: StyleProp<ViewStyle>;
}

interface MessageRowProps extends TimelineRow<ViewMessage> {
  look: MessageLook;
  isSending: boolean;
  card?: ReactNode;
  onOpenPicture: (uri: string) => void;
}

/** One bubble, under the day's label if it is the first of its day. */
export function MessageRow({
  message,
  isOwn,
  day,
  startsRun,
  endsRun,
  look,
  isSending,
  card,
  onOpenPicture,
}: MessageRowProps) {
  const { text, image, user, createdAt } = message;
  return (
    <View style={[styles.row, endsRun && styles.runEnd]}>
      {day ? (
        <Text variant="caption" tone="soft" strong style={styles.day}>
          {day}
        </Text>
      ) : null}
      <View style={[styles.line, isOwn && styles.ownLine]}>
        {isOwn ? null : <View style={{ width: look.avatarSize }}>{endsRun ? look.avatar : null}</View>}
        <View
          style={[
            styles.bubble,
            look.bubbleStyle,
            isOwn && [styles.ownBubble, look.ownBubbleStyle],
            endsRun && (isOwn ? styles.ownTail : styles.tail),
          ]}
        >
          {look.showsNames && startsRun && !isOwn && user.name ? (
            <Text variant="caption" tone="brand" strong numberOfLines={1}>
              {user.name}
            </Text>
          ) : null}
          {isWebAddress(image) ? (
            <Touchable aria-label="Open picture" onPress={() => onOpenPicture(image)}>
              <Picture uri={image} style={styles.picture} />
            </Touchable>
          ) : null}
          {card}
          <View style={styles.body}>
            {text ? (
              <Text selectable variant="large" tone={isOwn ? 'onBrand' : 'default'} style={styles.text}>
                {text}
              </Text>
            ) : null}
            <View style={styles.stamp}>
              <Text variant="caption" tone={isOwn ? 'onBrandSoft' : 'soft'}>
                {formatDateTimeF('time', createdAt, 'HH:mm')}
              </Text>
              {isSending ? (
                <View accessible role="img" aria-label="Sending">
                  <Icon name="time-outline" size={14} color={colors.onBrandSoft} />
                </View>
              ) : null}
            </View>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: space(3), paddingBottom: 3 },
  runEnd: { paddingBottom: space(3) },
  day: {
    alignSelf: 'center',
    marginTop: space(2),
    marginBottom: space(3),
    paddingHorizontal: space(3),
    paddingVertical: space(1),
    borderRadius: radius.chip,
    backgroundColor: colors.line,
  },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: space(2) },
  ownLine: { justifyContent: 'flex-end' },
  bubble: {
    maxWidth: '80%',
    gap: 2,
    paddingHorizontal: space(3),
    paddingVertical: space(2),
    borderRadius: radius.chip,
    backgroundColor: colors.card,
    ...shadow,
  },
  ownBubble: { backgroundColor: colors.brand },
  tail: { borderBottomLeftRadius: space(1) },
  ownTail: { borderBottomRightRadius: space(1) },
  picture: { width: widthToDp(60), maxWidth: '100%', height: 150, marginVertical: space(1) },
  // The time follows a short text on its line, and wraps below a long one.
  body: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: space(2) },
  // Without a minimum, the browser also breaks a word that is longer than the line, such as a link.
  text: { flexShrink: 1, minWidth: 0, lineHeight: 22 },
  stamp: { flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: 'auto' },
});
