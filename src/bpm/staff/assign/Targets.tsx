import { StyleSheet, View } from 'react-native';
import { unknownOutcomeMessage } from '@/core/backend/write';
import { colors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import type { Assignee, Outcome } from './useAssignments';

const looks = {
  refused: { order: 0, icon: 'alert-circle', color: colors.danger, tone: 'danger' },
  unknown: { order: 1, icon: 'help-circle', color: colors.warning, tone: 'warning' },
  pending: { order: 2, icon: 'arrow-forward', color: colors.textSoft, tone: 'soft' },
  done: { order: 3, icon: 'checkmark-circle', color: colors.goodText, tone: 'good' },
} as const;

const lookOf = ({ result }: Assignee) => looks[result?.outcome ?? 'pending'];

function statusOf(result: Outcome) {
  if (result.outcome === 'refused') return result.message;
  return result.outcome === 'done' ? 'Assigned' : unknownOutcomeMessage;
}

/** Who gets the shift and, after an attempt, how it went for each: failures first. */
export function Targets({ targets }: { targets: readonly Assignee[] }) {
  const ordered = [...targets].sort((a, b) => lookOf(a).order - lookOf(b).order);
  return (
    <Card title="Assign to">
      {targets.length === 0 ? <Text tone="soft">Nobody is selected</Text> : null}
      {ordered.map((target) => (
        <TargetRow key={target.id} {...target} />
      ))}
    </Card>
  );
}

function TargetRow(target: Assignee) {
  const { icon, color, tone } = lookOf(target);
  return (
    <View role="status" style={styles.row}>
      <Icon name={icon} size={20} color={color} />
      <View style={styles.texts}>
        <Text>{target.name}</Text>
        {target.result ? (
          <Text variant="caption" tone={tone}>
            {statusOf(target.result)}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(2) },
  texts: { flex: 1 },
});
