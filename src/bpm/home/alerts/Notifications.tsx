import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { post } from '@/core/backend/legacy/requests';
import { rowsUnder } from '@/core/backend/legacy/responses';
import { isSuccess } from '@/core/backend/result';
import { Screen } from '@/core/frame/Screen';
import { PagedList } from '@/core/lists/PagedList';
import { countedTitle, usePagedList } from '@/core/lists/usePagedList';
import { go } from '@/core/navigation/navigation';
import { colors, FontSize, radius, shadow, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Segments } from '@/core/widgets/Segments';
import { toast } from '@/platform/feedback';
import { alertTime, orderOf, type UserAlert } from './alerts';

const views = [
  { id: 'unread', name: 'Unread' },
  { id: 'read', name: 'Read' },
] as const;
type ViewId = (typeof views)[number]['id'];

/** The backend's `notification_type`; marking an alert sends that of the other view. */
const typeOf = { unread: 0, read: 1 } as const;

/** What the backend told the user, read and unread. */
export function Notifications() {
  const [view, setView] = useState<ViewId>('unread');
  // Each view is a list of its own: a late answer to a mark in one never touches the other.
  return <Alerts key={view} view={view} onChangeView={setView} />;
}

function Alerts({ view, onChangeView }: { view: ViewId; onChangeView: (view: ViewId) => void }) {
  const alerts = usePagedList<UserAlert>(({ page, size }) =>
    post('bring_user_alerts_by_search', {
      page_number: page,
      page_size: size,
      notification_type: typeOf[view],
    }).then(rowsUnder('alerts', 'total')),
  );

  async function mark({ row_id }: UserAlert) {
    const other = view === 'unread' ? 'read' : 'unread';
    const result = await post('mark_user_notification', { row_id, notification_type: typeOf[other] });
    if (isSuccess(result)) alerts.change((rows) => rows.filter((row) => row.row_id !== row_id));
    else toast(result.StatusMessage);
  }

  return (
    <Screen
      title={countedTitle('Notifications', alerts.total)}
      footer={<Segments options={views} value={view} onChange={onChangeView} />}
    >
      <PagedList
        list={alerts}
        keyOf={({ row_id }) => row_id}
        renderRow={(alert) => <AlertRow alert={alert} isUnread={view === 'unread'} onMark={() => mark(alert)} />}
      />
    </Screen>
  );
}

function AlertRow({ alert, isUnread, onMark }: { alert: UserAlert; isUnread: boolean; onMark: () => void }) {
  const order = orderOf(alert);
  const label = isUnread ? 'Mark as read' : 'Mark as unread';
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={`${label}: ${alert.mail_subject}`}
        onPress={onMark}
        style={({ pressed }) => [styles.mark, pressed && styles.pressed]}
      >
        <Icon
          name={isUnread ? 'notifications' : 'notifications-outline'}
          size={22}
          color={isUnread ? colors.brand : colors.textSoft}
        />
        <Text style={styles.markText} maxFontSizeMultiplier={1.2}>
          {label}
        </Text>
      </Pressable>
      <Pressable
        role={order ? 'button' : undefined}
        disabled={!order}
        onPress={() => order && go('BPMExternalOrderDetails', { orderDetailsFromList: order })}
        style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
      >
        <View style={styles.line}>
          <Text style={styles.subject}>{alert.mail_subject}</Text>
          <Text style={styles.time}>{alertTime(alert.date_time)}</Text>
        </View>
        <View style={styles.line}>
          <Text style={styles.description}>{alert.description_text}</Text>
          {order ? <Icon name="chevron-forward" size={18} color={colors.textSoft} /> : null}
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginHorizontal: space(4),
    marginVertical: space(1),
    borderRadius: radius.card,
    backgroundColor: colors.card,
    ...shadow,
  },
  mark: { width: 68, minHeight: touch.button, alignItems: 'center', gap: space(1), padding: space(3), paddingRight: 0 },
  markText: { color: colors.textSoft, fontSize: FontSize.xs, textAlign: 'center' },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: space(1), padding: space(3) },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: space(2) },
  subject: { flex: 1, color: colors.text, fontSize: FontSize.m, fontWeight: '600' },
  time: { color: colors.textSoft, fontSize: FontSize.s },
  description: { flex: 1, color: colors.textSoft, fontSize: FontSize.m },
});
