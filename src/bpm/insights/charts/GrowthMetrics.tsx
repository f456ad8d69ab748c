import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pager } from '@/core/pagers/Pager';
import { space } from '@/core/theme';
import { TabStrip } from '@/core/widgets/TabStrip';
import { Text } from '@/core/widgets/Text';

interface GrowthMetricsProps {
  tabs: readonly string[];
  current: number;
  onChange: (index: number) => void;
  /** One page for each tab. */
  children: ReactNode;
}

/** The charts of an insight screen, under their tabs. It spans the whole window. */
export function GrowthMetrics({ tabs, current, onChange, children }: GrowthMetricsProps) {
  return (
    <View>
      <Text role="heading" variant="title" style={styles.heading}>
        Growth Metrics
      </Text>
      <View style={styles.tabs}>
        <TabStrip options={tabs.map((name, id) => ({ id, name }))} value={current} onChange={onChange} dense />
      </View>
      {Children.toArray(children).length > 0 ? (
        <Pager current={current} pageStyle={styles.page}>
          {children}
        </Pager>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: space(4) },
  // The strip has a negative margin, for the top panel of a list.
  tabs: { paddingBottom: space(4) },
  page: { paddingHorizontal: space(4), paddingVertical: space(2) },
});
