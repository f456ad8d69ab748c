import { StyleSheet, View } from 'react-native';
import { EnumTypes } from '@/core/constants/enums';
import { go } from '@/core/navigation/navigation';
import { space } from '@/core/theme';
import { GetCorrespondingKey } from '@/core/values/lookups';
import { Card } from '@/core/widgets/Card';
import { Chevron } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import type { BrandMessage } from './brandDashboard';

/** "Announcement", "News" or "Message"; "" for a kind that the app doesn't know. */
export const kindOfMessage = ({ message_as }: Pick<BrandMessage, 'message_as'>) =>
  GetCorrespondingKey(EnumTypes.DASHBOARD_MESSAGES_TYPES, message_as);

const openMessage = (message: BrandMessage) =>
  go('BPMDashboardMessages', {
    dataRow: message,
    newsmode: message.message_type,
    newsmodeUrl: message.message,
  });

interface MessageCardProps {
  message: BrandMessage;
  /** Replaces the message's own kind as the label. */
  kind?: string;
}

/** A company post; a tap opens it. */
export function MessageCard({ message, kind = kindOfMessage(message) }: MessageCardProps) {
  return (
    <Card onPress={() => openMessage(message)} style={styles.card}>
      <View style={styles.texts}>
        {kind ? (
          <Text variant="caption" tone="brand" strong>
            {kind}
          </Text>
        ) : null}
        <Text>{message.notes}</Text>
      </View>
      <Chevron />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingVertical: space(3) },
  texts: { flex: 1, gap: space(1) },
});
