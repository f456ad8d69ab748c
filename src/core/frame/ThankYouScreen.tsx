import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Button, type ButtonProps } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { useTint } from '@/core/widgets/tint';
import { ScreenBody } from './Screen';

type Action = Pick<ButtonProps, 'title' | 'onPress' | 'icon' | 'busy'>;

interface ThankYouScreenProps {
  icon?: string;
  /** Replaces the icon. */
  picture?: ReactNode;
  amount?: string;
  headline: string;
  /** The new record's number, which the user can copy. With `onPress` it is a link. */
  number: { caption: string; text: string; onPress?: () => void };
  main: Action;
  /** Text buttons under the main one. */
  links?: readonly Action[];
}

/** Confirms a new ticket, order or return. It has no header. */
export function ThankYouScreen({
  icon = 'checkmark-circle-sharp',
  picture,
  amount,
  headline,
  number,
  main,
  links,
}: ThankYouScreenProps) {
  const { color } = useTint();
  return (
    <ScreenBody header={null} scroll>
      <View style={styles.middle}>
        {picture ?? <Icon name={icon} size={100} color={color} />}
        {amount ? <Text variant="display">{amount}</Text> : null}
        <Text role="heading" variant="figure" center>
          {headline}
        </Text>
        <NumberBlock {...number} />
        <View style={styles.buttons}>
          <Button {...main} />
          {links?.map((link) => (
            <Button key={link.title} kind="text" {...link} />
          ))}
        </View>
      </View>
    </ScreenBody>
  );
}

/** Characters that fit on one line in large type; a guid has more. */
const longNumber = 20;

function NumberBlock({ caption, text, onPress }: ThankYouScreenProps['number']) {
  const content = (
    <>
      <Text tone="soft" center>
        {caption}
      </Text>
      <Text
        variant={text.length > longNumber ? 'title' : 'figure'}
        tone={onPress ? 'brand' : 'default'}
        center
        selectable
        style={onPress && styles.link}
      >
        {text}
      </Text>
    </>
  );
  return onPress ? (
    <Touchable role="link" onPress={onPress} style={styles.number}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.number}>{content}</View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(4) },
  number: {
    minWidth: '66%',
    gap: space(1),
    padding: space(4),
    borderRadius: radius.card,
    backgroundColor: colors.card,
  },
  link: { textDecorationLine: 'underline' },
  buttons: { minWidth: '66%', gap: space(2), marginTop: space(4) },
});
