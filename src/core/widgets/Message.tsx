import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Button } from './Button';
import { Icon } from './Icon';
import { Text } from './Text';

interface MessageProps {
  text: string;
  /** What to do next. */
  hint?: string;
  action?: { label: string; onPress: () => void };
  icon?: string;
}

/** A centred empty or error state. */
export function Message({ text, hint, action, icon = 'file-tray-outline' }: MessageProps) {
  return (
    <View style={styles.middle}>
      <View style={styles.circle}>
        <Icon name={icon} size={36} color={colors.textSoft} />
      </View>
      <Text role="status" variant="title" center>
        {text}
      </Text>
      {hint ? (
        <Text tone="soft" center style={styles.hint}>
          {hint}
        </Text>
      ) : null}
      {action ? (
        <View style={styles.action}>
          <Button kind="outline" title={action.label} onPress={action.onPress} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: space(6) },
  circle: {
    width: 80,
    height: 80,
    marginBottom: space(4),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: colors.line,
  },
  hint: { marginTop: space(2) },
  action: { marginTop: space(5), minWidth: 160 },
});
