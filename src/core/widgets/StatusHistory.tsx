import { StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { Message } from './Message';
import { Panel } from './Panel';

export type StatusChange = { status: string; changedBy: string; changedOn: string; comment: string };

export interface StatusHistoryProps {
  title: string;
  /** In the order shown. The history is open while they are given, even if there are none yet. */
  changes?: readonly StatusChange[];
  /** What stands before the time of a change. */
  timeLabel?: string;
  onClose: () => void;
}

/** Who moved a record from status to status, and what was said about it. */
export function StatusHistory({ title, changes, timeLabel = 'Updated On', onClose }: StatusHistoryProps) {
  return (
    <Panel visible={changes !== undefined} onClose={onClose} title={title} scroll>
      {changes?.length ? (
        <View>
          <Text role="heading" style={styles.heading}>
            HISTORY
          </Text>
          {changes.map((change, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a change is its place in the history
            <Change key={place} {...change} timeLabel={timeLabel} isLast={place === changes.length - 1} />
          ))}
        </View>
      ) : (
        <Message icon="time-outline" text="Nothing has happened yet" />
      )}
    </Panel>
  );
}

type ChangeProps = StatusChange & { timeLabel: string; isLast: boolean };

function Change({ status, changedBy, changedOn, comment, timeLabel, isLast }: ChangeProps) {
  return (
    <View style={styles.change}>
      <View style={styles.rail}>
        <View style={styles.dot} />
        {isLast ? null : <View style={styles.line} />}
      </View>
      <View style={styles.texts}>
        <Text style={styles.status}>{status}</Text>
        <Text style={styles.text}>{`Status Changed By : ${changedBy}`}</Text>
        <Text style={styles.text}>
          {`${timeLabel} : ${formatDateTimeF('datetime', changedOn, 'DD/MM/YYYY HH:mm:ss A')}`}
        </Text>
        {comment ? <Text style={styles.text}>{`Comments : ${comment}`}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: space(4), color: colors.text, fontSize: FontSize.l, fontWeight: '700' },
  change: { flexDirection: 'row', gap: space(3) },
  rail: { width: space(3), alignItems: 'center' },
  dot: { width: space(3), height: space(3), marginTop: 5, borderRadius: space(2), backgroundColor: colors.brand },
  line: { flex: 1, width: 2, marginVertical: space(1), backgroundColor: colors.line },
  texts: { flex: 1, gap: 2, paddingBottom: space(6) },
  status: { color: colors.text, fontSize: FontSize.l, fontWeight: '700' },
  text: { color: colors.textSoft, fontSize: FontSize.m, lineHeight: 20 },
});
