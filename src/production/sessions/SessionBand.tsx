import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';

/** How "Submit" looks on each form. */
export const submitLook = {
  start: { icon: 'play', tone: 'good' },
  end: { icon: 'stop', tone: 'danger' },
} as const;

const texts = {
  start: { title: 'START', state: 'No session is running' },
  end: { title: 'END', state: 'A session is running' },
};

/** Tells the two forms apart, which share most of their fields and the place of their button. */
export function SessionBand({ kind }: { kind: keyof typeof submitLook }) {
  const { icon, tone } = submitLook[kind];
  const { title, state } = texts[kind];
  return (
    <View style={[styles.band, styles[kind]]}>
      <Icon name={icon} size={20} color={tone === 'good' ? colors.goodText : colors.danger} />
      <Text role="heading" variant="title" tone={tone}>
        {title}
      </Text>
      <Text style={styles.state}>{state}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingVertical: space(3),
    paddingHorizontal: space(4),
    borderRadius: radius.card,
  },
  start: { backgroundColor: colors.goodSoft },
  end: { backgroundColor: colors.dangerSoft },
  state: { flex: 1, textAlign: 'right' },
});
