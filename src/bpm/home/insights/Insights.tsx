import { useState } from 'react';
import { Pressable, RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { useRequest } from '@/core/backend/legacy/useRequest';
import { Screen } from '@/core/frame/Screen';
import { go, openByName } from '@/core/navigation/navigation';
import { useFocus } from '@/core/navigation/useFocus';
import { useSession } from '@/core/session/session';
import { colors, FontSize, radius, shadow, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { type PeriodDates, periodDates } from '@/core/values/periods';
import { Badge } from '@/core/widgets/Badge';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Message } from '@/core/widgets/Message';
import { ProgressBar } from '@/core/widgets/ProgressBar';
import { PeriodSheet } from '../dashboard/PeriodSheet';
import { type ComparedPeriod, comparedPeriods } from '../periods';
import {
  type Alert,
  askAlerts,
  askInsights,
  changeOf,
  chartsOf,
  type Insight,
  placeAlerts,
  salesFirst,
  valueText,
} from './insightData';

const [, thisWeek] = comparedPeriods;

/** With its days, which tell last night's "Today" from this morning's. */
const dated = (period: ComparedPeriod) => ({ ...period, ...periodDates(period.name) });

/** What the company watches, and how the period compares with the one before. */
export function Insights() {
  const [period, setPeriod] = useState(() => dated(thisWeek));
  const company = useSession((session) => session.UserData?.CompanyCode ?? '');
  const alerts = useRequest(askAlerts);
  const insights = useRequest(askInsights);
  const show = (chosen: ComparedPeriod) => {
    const now = dated(chosen);
    setPeriod(now);
    insights.load(now);
  };
  const load = () => {
    alerts.load(undefined);
    show(period);
  };
  useFocus(load, { wakes: true });

  const placed = alerts.answer && placeAlerts(alerts.answer.Data ?? [], company);
  return (
    <Screen title="Insights">
      <ScrollView
        contentContainerStyle={styles.page}
        refreshControl={<RefreshControl refreshing={false} onRefresh={load} />}
      >
        <View style={styles.top}>
          <View style={styles.texts}>
            <Text role="heading" style={styles.heading}>
              Summary
            </Text>
            <Text style={styles.caption}>{daysOf(period)}</Text>
          </View>
          <PeriodSheet<ComparedPeriod> periods={comparedPeriods} value={period} onChange={show} />
        </View>
        {alerts.isLoading && !placed ? <View style={styles.boxesToCome} /> : null}
        {placed?.boxes.length ? <AlertBoxes alerts={placed.boxes} /> : null}
        {placed?.strip.length ? <AlertStrip alerts={placed.strip} /> : null}
        <InsightCards
          period={period}
          insights={insights.answer && salesFirst(insights.answer.data ?? [])}
          message={insights.message}
          onRetry={load}
        />
      </ScrollView>
    </Screen>
  );
}

const daysOf = ({ fromDate, toDate }: PeriodDates) =>
  [fromDate, toDate].map((day) => formatDateTimeF('date', day, 'DD MMM')).join(' - ');

const openAlert = ({ report, guid_id = '' }: Alert) =>
  report ? go('BPMTopSellingStylesAndSales', { flag: report }) : go('BPMAlertList', { guid_id });

const boxColors = ['#02837b', '#c93c35', '#1f7fa3'];

function AlertBoxes({ alerts }: { alerts: readonly Alert[] }) {
  return (
    <View style={styles.boxes}>
      {alerts.map((alert, place) => (
        <Pressable
          key={alert.guid_id ?? alert.name}
          role="button"
          onPress={() => openAlert(alert)}
          style={({ pressed }) => [styles.box, { backgroundColor: boxColors[place] }, pressed && styles.pressed]}
        >
          <Text style={styles.boxName} numberOfLines={4} maxFontSizeMultiplier={1.3}>
            {alert.name}
          </Text>
          <Text style={styles.boxTotal} numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={1.3}>
            {alert.total}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

function AlertStrip({ alerts }: { alerts: readonly Alert[] }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.stripContent}
    >
      {alerts.map((alert) => (
        <Card key={alert.guid_id} onPress={() => openAlert(alert)} style={styles.stripCard}>
          <Icon name="sunny-outline" size={20} color={colors.accent} />
          <Text style={styles.stripName} numberOfLines={2}>
            {alert.name}
          </Text>
        </Card>
      ))}
    </ScrollView>
  );
}

interface InsightCardsProps {
  period: ComparedPeriod;
  /** Absent until they come. */
  insights?: readonly Insight[];
  message: string;
  onRetry: () => void;
}

function InsightCards({ period, insights, message, onRetry }: InsightCardsProps) {
  if (message || !insights) return <LoadingOrError message={message} onRetry={onRetry} />;
  if (insights.length === 0) {
    return <Message text="No data found !!" hint="Choose another period" />;
  }
  return (
    <>
      <View style={styles.texts}>
        <Text role="heading" style={styles.heading}>
          Insights
        </Text>
        <Text style={styles.caption}>Business process management</Text>
      </View>
      {insights.map((insight) => (
        <InsightCard key={`${insight.type} ${insight.heading}`} insight={insight} period={period} />
      ))}
    </>
  );
}

function InsightCard({ insight, period }: { insight: Insight; period: ComparedPeriod }) {
  const change = changeOf(insight);
  const charts = chartsOf(insight, period);
  const open = charts && (() => openByName(charts.screen, charts.params));
  const { heading, caption, present_value, previous_value } = insight;
  const most = Math.max(present_value, previous_value);
  return (
    <Card onPress={open}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <Text style={styles.name}>{heading}</Text>
          <Text style={styles.caption} numberOfLines={2}>
            {caption}
          </Text>
        </View>
        {change ? <Badge {...change} /> : null}
        {open ? <Icon name="chevron-forward" size={18} color={colors.textSoft} /> : null}
      </View>
      <View style={styles.figures}>
        <Figure
          label={period.name}
          text={valueText(insight, present_value)}
          value={present_value}
          most={most}
          color="#F7923B"
          isPresent
        />
        <Figure
          label={period.previousLabel}
          text={valueText(insight, previous_value)}
          value={previous_value}
          most={most}
          color="#39AFD5"
        />
      </View>
    </Card>
  );
}

interface FigureProps {
  label: string;
  text: string;
  value: number;
  most: number;
  color: string;
  isPresent?: boolean;
}

function Figure({ label, text, value, most, color, isPresent = false }: FigureProps) {
  return (
    <View style={styles.figure}>
      <Text style={styles.caption}>{label}</Text>
      <Text style={[styles.value, isPresent && styles.present]} numberOfLines={1} adjustsFontSizeToFit>
        {text}
      </Text>
      <ProgressBar value={value} of={most} color={color} label={label} />
    </View>
  );
}

const boxHeight = 112;

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space(3), padding: space(4) },
  top: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  texts: { flex: 1, gap: 2 },
  heading: { color: colors.text, fontSize: FontSize.l, fontWeight: '500' },
  caption: { color: colors.textSoft, fontSize: FontSize.s },
  pressed: { opacity: 0.7 },
  boxesToCome: { height: boxHeight, borderRadius: radius.card, backgroundColor: colors.line },
  boxes: { flexDirection: 'row', gap: space(2) },
  box: {
    flex: 1,
    minHeight: boxHeight,
    justifyContent: 'space-between',
    padding: space(3),
    borderRadius: radius.card,
    ...shadow,
  },
  boxName: { color: colors.onBrand, fontSize: FontSize.m },
  boxTotal: { color: colors.onBrand, fontSize: 24, fontWeight: '600' },
  strip: { flexGrow: 0, marginHorizontal: -space(4) },
  stripContent: { gap: space(2), paddingHorizontal: space(4), paddingVertical: 2 },
  stripCard: { maxWidth: 220, flexDirection: 'row', alignItems: 'center', gap: space(2), padding: space(3) },
  stripName: { flexShrink: 1, color: colors.text, fontSize: FontSize.m },
  name: { color: colors.text, fontSize: FontSize.l, fontWeight: '500' },
  figures: { flexDirection: 'row', alignItems: 'flex-end', gap: space(4) },
  figure: { flex: 1, gap: space(1) },
  value: { color: colors.text, fontSize: FontSize.l, lineHeight: 26 },
  present: { fontSize: FontSize.xxl, fontWeight: '600' },
});
