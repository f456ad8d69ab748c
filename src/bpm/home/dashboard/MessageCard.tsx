import { StyleSheet, Text, View } from 'react-native';
import { EnumTypes } from '@/core/constants/enums';
import { go } from '@/core/navigation/navigation';
import { colors, FontSize, space } from '@/core/theme';
import { GetCorrespondingKey } from '@/core/values/lookups';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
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
  /** Stands over the message instead of its own kind. */
  kind?: string;
}

/** What the company publishes, in a line; a tap opens it. */
export function MessageCard({ message, kind = kindOfMessage(message) }: MessageCardProps) {
  return (
    <Card onPress={() => openMessage(message)} style={styles.card}>
      <View style={styles.texts}>
        {kind ? <Text style={styles.kind}>{kind}</Text> : null}
        <Text style={styles.notes}>{message.notes}</Text>
      </View>
      <Icon name="chevron-forward" size={18} color={colors.textSoft} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingVertical: space(3) },
  texts: { flex: 1, gap: space(1) },
  kind: { color: '#1b7896', fontSize: FontSize.s, fontWeight: '500' },
  notes: { color: colors.text, fontSize: FontSize.m },
});
