import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { confirm } from '@/platform/feedback';

interface DraftNoteProps {
  savedAt: number;
  onStartAgain: () => void;
}

/** Says that earlier answers are back. */
export function DraftNote({ savedAt, onStartAgain }: DraftNoteProps) {
  const time = dayjs(savedAt);
  const startAgain = async () => {
    const isSure = await confirm('Start again?', {
      message: 'All answers of this task are cleared.',
      yes: 'Start again',
      no: 'Keep them',
      danger: true,
    });
    if (isSure) onStartAgain();
  };

  return (
    <View style={styles.note}>
      <Text style={styles.text}>
        {`Your answers from ${time.format(time.isSame(dayjs(), 'day') ? 'h:mm A' : 'D MMM, h:mm A')} are back`}
      </Text>
      <Button kind="text" title="Start again" onPress={startAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', marginRight: -space(3) },
  text: { flex: 1, color: colors.textSoft, fontSize: FontSize.m },
});
