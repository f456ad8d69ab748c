import { StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, space } from '@/core/theme';
import { Button } from './Button';
import { Icon } from './Icon';

export interface MessageProps {
  text: string;
  /** What to do next. */
  hint?: string;
  action?: { label: string; onPress: () => void };
  icon?: string;
}

/** The middle of a screen that has nothing to show, or failed to. */
export function Message({ text, hint, action, icon = 'file-tray-outline' }: MessageProps) {
  return (
    <View style={styles.middle}>
      <View style={styles.circle}>
        <Icon name={icon} size={36} color={colors.textSoft} />
      </View>
      <Text role="status" style={styles.text}>
        {text}
      </Text>
      {hint ? <Text style={styles.hint}>{hint}</Text> : null}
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
  text: { color: colors.text, fontSize: FontSize.l, fontWeight: '500', textAlign: 'center' },
  hint: { marginTop: space(2), color: colors.textSoft, fontSize: FontSize.m, textAlign: 'center' },
  action: { marginTop: space(5), minWidth: 160 },
});
