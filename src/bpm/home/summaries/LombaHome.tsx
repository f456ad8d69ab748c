import { ScrollView, StyleSheet } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { colors, space } from '@/core/theme';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Text } from '@/core/widgets/Text';
import { loadBrandDashboard } from '../dashboard/brandDashboard';
import { MessageCard } from '../dashboard/MessageCard';

/** One client's dashboard: only the company's posts. */
export function LombaHome() {
  const { data, message, reload } = useRequest(loadBrandDashboard);

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text role="heading" variant="heading" strong center>
        TOP TRENDING
      </Text>
      {data?.messages.map((post) => (
        <MessageCard key={post.row_id} message={post} kind="Announcement" />
      ))}
      {data ? null : <LoadingOrError message={message && "The posts can't be loaded right now."} onRetry={reload} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { flexGrow: 1, gap: space(3), padding: space(4) },
});
