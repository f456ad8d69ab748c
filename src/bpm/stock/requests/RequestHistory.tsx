import { StyleSheet, View } from 'react-native';
import { noDataMessage } from '@/core/lists/listState';
import { Panel } from '@/core/modals/Panel';
import { Steps } from '@/core/statuses/StatusHistory';
import { space } from '@/core/theme';
import { dateTimeText } from '@/core/values/dates';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Message } from '@/core/widgets/Message';
import { Text } from '@/core/widgets/Text';
import { type StockRequestHistoryEntry, statusPill } from './requests';

interface RequestHistoryProps {
  /** The panel is open while they are given. */
  entries?: readonly StockRequestHistoryEntry[];
  onClose: () => void;
}

export function RequestHistory({ entries, onClose }: RequestHistoryProps) {
  return (
    <Panel visible={entries !== undefined} title="History" scroll onClose={onClose}>
      {entries?.length === 0 ? <Message text={noDataMessage} /> : null}
      {entries?.length ? (
        <Card>
          <Steps steps={entries} renderStep={(entry) => <Entry {...entry} />} />
        </Card>
      ) : null}
    </Panel>
  );
}

function Entry(entry: StockRequestHistoryEntry) {
  return (
    <>
      <View style={styles.top}>
        <Text variant="title">{statusPill(entry.api_status_id).text}</Text>
        <Text variant="caption" tone="soft">
          {dateTimeText(entry.Date)}
        </Text>
      </View>
      <Fact label="By:" value={entry.common_name} />
      <Fact label="Comments:" value={entry.status_message} />
    </>
  );
}

const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: space(2),
  },
});
