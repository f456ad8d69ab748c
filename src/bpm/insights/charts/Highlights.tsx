import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RequestState } from '@/core/backend/useRequest';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Chevron } from '@/core/widgets/Icon';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import type { InsightBlockRow } from './requests';

const fewBlocks = 4;

type Opening = { onOpen: (block: InsightBlockRow) => void };

/** The first four blocks in two columns, and the others on request. */
export function Highlights({
  data = [],
  isLoading,
  message,
  reload,
  onOpen,
}: RequestState<InsightBlockRow[]> & Opening) {
  const [showsAll, setShowsAll] = useState(false);
  const shown = showsAll ? data : data.slice(0, fewBlocks);
  return (
    <View style={styles.section}>
      <Text role="heading" variant="title">
        Highlights
      </Text>
      {isLoading ? (
        <View style={styles.waiting}>
          <LoadingOrError message="" onRetry={reload} />
        </View>
      ) : null}
      <RetryBanner message={message} onRetry={reload} />
      {shown.length > 0 ? (
        <View style={styles.grid}>
          {shown.map((block) => (
            <Block key={`${block.name_text} ${block.name}`} block={block} onOpen={onOpen} />
          ))}
        </View>
      ) : null}
      {data.length > fewBlocks ? (
        <View style={styles.more}>
          <Button kind="text" title={showsAll ? 'Less..' : 'More..'} onPress={() => setShowsAll(!showsAll)} />
        </View>
      ) : null}
    </View>
  );
}

function Block({ block, onOpen }: { block: InsightBlockRow } & Opening) {
  const { name, numbers } = block;
  return (
    <View style={styles.cell}>
      <Card label={`${name}, ${numbers}`} onPress={() => onOpen(block)} style={styles.block}>
        <View style={styles.top}>
          <Text tone="soft" numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <Chevron />
        </View>
        <Text variant={numbers.length > 11 ? 'title' : 'figure'} strong numberOfLines={1} adjustsFontSizeToFit>
          {numbers}
        </Text>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space(3), padding: space(4) },
  // As high as two rows of blocks, so that the charts don't jump when those arrive.
  waiting: { minHeight: 156 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space(1) },
  cell: { width: '50%', padding: space(1) },
  block: { flexGrow: 1, justifyContent: 'space-between', gap: space(1), padding: space(3) },
  top: { flexDirection: 'row', gap: space(1) },
  name: { flex: 1 },
  more: { alignItems: 'flex-end', marginTop: -space(2), marginBottom: -space(4), marginRight: -space(3) },
});
