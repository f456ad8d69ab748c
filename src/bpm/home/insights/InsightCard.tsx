import { StyleSheet, View } from 'react-native';
import { openByName } from '@/core/navigation/navigation';
import { useUser } from '@/core/session/session';
import { colors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Chevron } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { ProgressBar } from '@/core/widgets/ProgressBar';
import { Text } from '@/core/widgets/Text';
import { chartsOf, type DatedPeriod, type InsightsSummaryRow, valueText } from './insightData';

interface InsightCardProps {
  insight: InsightsSummaryRow;
  period: DatedPeriod;
  showPicture?: boolean;
}

/** A figure next to that of the previous period; a tap opens its charts. */
export function InsightCard({ insight, period, showPicture = false }: InsightCardProps) {
  const charts = chartsOf(insight, period);
  const open = charts && (() => openByName(charts.navigateTo, charts.params));
  return (
    <Card onPress={open}>
      <View style={styles.top}>
        {showPicture ? <Picture uri={insight.icon} size={40} fit="contain" /> : null}
        <View style={styles.texts}>
          <Text variant="title">{insight.heading}</Text>
          {insight.caption ? (
            <Text variant="caption" tone="soft" numberOfLines={2}>
              {insight.caption}
            </Text>
          ) : null}
        </View>
        {open ? <Chevron /> : null}
      </View>
      <View style={styles.figures}>
        <Figure insight={insight} label={period.name} isPresent />
        <Figure insight={insight} label={period.previousLabel} />
      </View>
    </Card>
  );
}

function Figure({ insight, label, isPresent }: { insight: InsightsSummaryRow; label: string; isPresent?: boolean }) {
  const { Currency } = useUser();
  const { present_value: present, previous_value: previous } = insight;
  const value = isPresent ? present : previous;
  return (
    <View style={styles.figure}>
      <Text variant="caption" tone="soft">
        {label}
      </Text>
      <Text variant="figure" tone={isPresent ? 'default' : 'soft'} numberOfLines={1} adjustsFontSizeToFit>
        {valueText(insight, value, Currency)}
      </Text>
      <ProgressBar
        value={value}
        of={Math.max(present, previous, 1)}
        color={isPresent ? colors.brand : colors.accent}
        label={label || 'Previous period'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  texts: { flex: 1, gap: 2 },
  figures: { flexDirection: 'row', alignItems: 'flex-end', gap: space(4) },
  figure: { flex: 1, gap: space(1) },
});
