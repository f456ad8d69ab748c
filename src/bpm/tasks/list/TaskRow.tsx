import { RecordRow } from '@/core/lists/RecordRow';
import { RowActions } from '@/core/lists/RowActions';
import { go } from '@/core/navigation/navigation';
import { withCode } from '@/core/values/withCode';
import { openMode, openTask, type TaskView } from '../openTask';
import { forReview, hasPhotos, hasPhotosToReview, statusPill, type TaskRecord, timeLine } from '../taskRecord';

interface TaskRowProps {
  task: TaskRecord;
  view: TaskView;
  showPicture?: boolean;
  showStoreCode?: boolean;
  /** Links to the photos of an answered photo task. */
  showReviews?: boolean;
}

/** A task in a list of the user's own or of the team's. */
export function TaskRow({ task, view, showPicture = false, showStoreCode = true, showReviews = true }: TaskRowProps) {
  return (
    <RecordRow
      wide
      title={task.ProcessName}
      picture={showPicture ? task.image_url : undefined}
      icon={showPicture ? 'clipboard-outline' : undefined}
      lines={[
        ['Store Name :', showStoreCode ? withCode(task.StoreName, task.StoreCode) : task.StoreName],
        timeLine(task),
      ]}
      badge={statusPill(task.Status, task.status_id)}
      onPress={openMode(task.status_id, view) && (() => openTask(forReview(task), view))}
      footer={
        showReviews && hasPhotos(task) ? (
          <PhotoReview task={task} gallery=" Gallery review" deck="Tinder review" />
        ) : null
      }
    />
  );
}

/** A task in the manager's report: with a thumbnail, and review links only while it awaits review. */
export function ReportRow({ task }: { task: TaskRecord }) {
  return (
    <RecordRow
      wide
      title={task.ProcessName}
      picture={task.image_url}
      icon="clipboard-outline"
      lines={[['Store Name :', task.StoreName]]}
      badge={statusPill(task.Status, task.status_id)}
      onPress={() => openTask(forReview(task), 'report')}
      footer={hasPhotosToReview(task) ? <PhotoReview task={task} gallery="Review" deck="T Review" /> : null}
    />
  );
}

/** Links to the task's photos as a gallery and as a deck. */
function PhotoReview({ task, gallery, deck }: { task: TaskRecord; gallery: string; deck: string }) {
  const params = { item: forReview(task) };
  return (
    <RowActions
      actions={[
        { title: gallery, onPress: () => go('BPMVMImagesList', { params }) },
        { title: deck, onPress: () => go('BPMVMDeckSwipe', { params }) },
      ]}
    />
  );
}
