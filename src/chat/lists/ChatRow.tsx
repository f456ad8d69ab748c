import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, GlobalStyles, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { ChatAvatar, type ChatAvatarProps } from '../ChatAvatar';

interface ChatRowProps extends Pick<ComponentProps<typeof Touchable>, 'role' | 'aria-checked'> {
  avatar: ChatAvatarProps;
  name: string;
  detail: string;
  time?: string;
  onPress: () => void;
}

/** A conversation or a contact. */
export function ChatRow({ avatar, name, detail, time, ...control }: ChatRowProps) {
  const label = [name, avatar.mark === 'online' && 'online', detail, time].filter(Boolean).join(', ');
  return (
    <Touchable {...control} aria-label={label} style={styles.row}>
      <ChatAvatar {...avatar} />
      <View style={[styles.texts, GlobalStyles.listItemBottomBorderLightS, { minHeight: avatar.size + space(6) }]}>
        <View style={styles.first}>
          <Text variant="title" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {time ? (
            <Text variant="caption" tone="soft">
              {time}
            </Text>
          ) : null}
        </View>
        {detail ? (
          <Text tone="soft" numberOfLines={1}>
            {detail}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingLeft: space(4),
    backgroundColor: colors.card,
  },
  texts: { flex: 1, justifyContent: 'center', gap: 2, paddingVertical: space(2), paddingRight: space(4) },
  first: { flexDirection: 'row', alignItems: 'baseline', gap: space(2) },
  name: { flex: 1 },
});
