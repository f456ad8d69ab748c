import { Pressable, StyleSheet, Text, View } from 'react-native';
import { RecordRow } from '@/core/lists/RecordRow';
import { go } from '@/core/navigation/navigation';
import { colors, FontSize, space, touch } from '@/core/theme';
import { openTask, type TaskView, wayInto } from '../openTask';
import { forReview, hasPhotos, hasPhotosToReview, statusTone, type TaskRecord, timeLine } from '../taskRecord';

/** A task in a list of the user's own or of the team's. */
export function TaskRow({ task, view }: { task: TaskRecord; view: TaskView }) {
  return (
    <RecordRow
      title={task.ProcessName}
      lines={[`Store Name : ${task.StoreName}(${task.StoreCode})`]}
      onPress={wayInto(task.status_id, view) && (() => openTask(forReview(task), view))}
      footer={hasPhotos(task) ? <PhotoReview task={task} gallery=" Gallery review" deck="Tinder review" /> : null}
    >
      <Status task={task} />
      <Text style={styles.line}>{timeLine(task)}</Text>
    </RecordRow>
  );
}

/** The same in the manager's report: with its picture, and the review only where it waits for one. */
export function ReportRow({ task }: { task: TaskRecord }) {
  return (
    <RecordRow
      title={task.ProcessName}
      picture={task.image_url ?? ''}
      lines={[`Store Name : ${task.StoreName}`]}
      onPress={() => openTask(forReview(task), 'report')}
      footer={hasPhotosToReview(task) ? <PhotoReview task={task} gallery="Review" deck="T Review" /> : null}
    >
      <Status task={task} />
    </RecordRow>
  );
}

function Status({ task: { Status: name, status_id } }: { task: TaskRecord }) {
  return (
    <Text style={styles.line}>
      Status : <Text style={[styles.status, { color: toneInk[statusTone(status_id)] }]}>{name}</Text>
    </Text>
  );
}

const toneInk = {
  brand: colors.brand,
  good: colors.goodText,
  warning: colors.warning,
  danger: colors.danger,
  neutral: colors.text,
};

/** Two ways through the photos of a task: all at once, or one after the other. */
function PhotoReview({ task, gallery, deck }: { task: TaskRecord; gallery: string; deck: string }) {
  const params = { item: forReview(task) };
  return (
    <View style={styles.links}>
      <Link title={gallery} onPress={() => go('BPMVMImagesList', { params })} />
      <View style={styles.divider} />
      <Link title={deck} onPress={() => go('BPMVMDeckSwipe', { params })} />
    </View>
  );
}

function Link({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      android_ripple={{ color: colors.line }}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <Text style={styles.linkText}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { color: colors.textSoft, fontSize: FontSize.m },
  status: { fontWeight: '500' },
  links: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: colors.line },
  link: { flex: 1, minHeight: touch.min, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space(2) },
  pressed: { opacity: 0.5 },
  linkText: { color: colors.brand, fontSize: FontSize.m, fontWeight: '500', textAlign: 'center' },
});
