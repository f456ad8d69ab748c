import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/core/modals/Panel';
import { colors, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Message } from '@/core/widgets/Message';
import { Text } from '@/core/widgets/Text';

export type StatusChange = { status: string; changedBy: string; changedOn: string; comment: string };

interface StatusHistoryProps {
  title: string;
  /** In the order shown. The history is open while they are given, even if there are none yet. */
  changes?: readonly StatusChange[];
  /** The label of a change's time. */
  timeLabel?: string;
  onClose: () => void;
}

const noChanges = 'Nothing has happened yet';

/** A timeline of a record's status changes. */
export function StatusHistory({ title, changes, timeLabel = 'Updated On', onClose }: StatusHistoryProps) {
  return (
    <Panel visible={changes !== undefined} onClose={onClose} title={title} scroll>
      {changes?.length ? (
        <Card title="HISTORY">
          <Timeline changes={changes} byLabel="Status Changed By" timeLabel={timeLabel} />
        </Card>
      ) : (
        <Message icon="time-outline" text={noChanges} />
      )}
    </Panel>
  );
}

type Labels = { byLabel: string; timeLabel: string };

/** The changes alone, for a screen that shows them inline. */
export function Timeline({ changes, byLabel, timeLabel }: Labels & { changes: readonly StatusChange[] }) {
  return (
    <Steps
      steps={changes}
      renderStep={({ status, changedBy, changedOn, comment }) => (
        <>
          <Text variant="title">{status}</Text>
          <Fact label={`${byLabel} :`} value={changedBy} />
          <Fact label={`${timeLabel} :`} value={formatDateTimeF('datetime', changedOn, 'DD/MM/YYYY HH:mm:ss A')} />
          {comment ? <Fact label="Comments :" value={comment} /> : null}
        </>
      )}
    />
  );
}

/** A timeline's dots and line, for a history with texts of its own. */
export function Steps<Step>({ steps, renderStep }: { steps: readonly Step[]; renderStep: (step: Step) => ReactNode }) {
  if (steps.length === 0) return <Text tone="soft">{noChanges}</Text>;
  return (
    <View>
      {steps.map((step, index) => {
        const isLast = index === steps.length - 1;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: steps have no id and are never reordered
          <View key={index} style={styles.change}>
            <View style={styles.rail}>
              <View style={styles.dot} />
              {isLast ? null : <View style={styles.line} />}
            </View>
            <View style={[styles.texts, !isLast && styles.spaced]}>{renderStep(step)}</View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  change: { flexDirection: 'row', gap: space(3) },
  rail: { width: space(3), alignItems: 'center' },
  dot: { width: space(3), height: space(3), marginTop: 5, borderRadius: space(2), backgroundColor: colors.brand },
  line: { flex: 1, width: 2, marginVertical: space(1), backgroundColor: colors.line },
  texts: { flex: 1, gap: space(1) },
  spaced: { paddingBottom: space(6) },
});
