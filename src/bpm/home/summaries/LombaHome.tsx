import { ScrollView, StyleSheet, Text } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { useRequest } from '@/core/backend/legacy/useRequest';
import { useOpening } from '@/core/navigation/useOpening';
import { currentUser } from '@/core/session/session';
import { colors, FontSize, space } from '@/core/theme';
import { loadBrandDashboard } from '../dashboard/brandDashboard';
import { MessageCard } from '../dashboard/MessageCard';

/** One client's dashboard: what the company publishes, and nothing else. */
export function LombaHome() {
  const { answer, message, load } = useRequest(loadBrandDashboard);
  const look = () => load(currentUser().UserId);
  useOpening(look);

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.heading}>
        TOP TRENDING
      </Text>
      {answer?.messages?.map((post) => (
        <MessageCard key={post.row_id} message={post} kind="Announcement" />
      ))}
      {message ? <LoadingOrError message="The posts can't be loaded right now." onRetry={look} /> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.card },
  content: { flexGrow: 1, gap: space(3), padding: space(4) },
  heading: { color: colors.text, fontSize: FontSize.xl, fontWeight: 'bold', textAlign: 'center' },
});
