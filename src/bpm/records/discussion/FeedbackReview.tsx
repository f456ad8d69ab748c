import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { StatusStringConsts } from '@/core/constants/enums';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { PicturePager } from '@/core/pagers/PicturePager';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import type { FeedbackTarget } from '../screens';
import { CommentRow } from './CommentRow';
import { OwnFeedback } from './OwnFeedback';
import { Replies } from './Replies';
import { entryVotes, type FeedbackEntry, loadThread, threadRequest } from './thread';

/** Grades a task, a photo or a product, and shows its comments. */
export function FeedbackReview({ route }: ScreenProps<'FeedbackReview'>) {
  const target = route.params?.reference?.SelectedItem;
  const request = threadRequest(target);
  const thread = useRequest(loadThread, request, { reloadOn: ['return', 'change'] });
  // Every write needs the guid, and a grade sent before the thread has loaded would erase the saved comment.
  const guid = thread.data && (thread.data.guid_id || target?.taskGuid);
  const error = thread.message || (!guid && !thread.isLoading ? StatusStringConsts.errorMessage : '');

  return (
    <Screen title="Feedback" scroll>
      {route.params?.flag ? <TargetPictures {...target} /> : null}
      {thread.data && guid ? (
        <>
          <OwnFeedback guid={guid} entries={thread.data.level_one} formType={request.form_type} />
          <RetryBanner message={error} onRetry={thread.reload} />
          <Entries guid={guid} entries={thread.data.level_one} />
        </>
      ) : (
        <LoadingOrError message={error} onRetry={thread.reload} />
      )}
    </Screen>
  );
}

function TargetPictures({ attachment_url = '', attachment_urls }: FeedbackTarget) {
  const { height } = useWindowDimensions();
  return attachment_urls?.length ? (
    <PicturePager uris={attachment_urls} height={(height * 2) / 3} />
  ) : (
    <PicturePager uris={[attachment_url]} height={height / 2} />
  );
}

function Entries({ guid, entries }: { guid: string; entries: FeedbackEntry[] }) {
  const [openId, setOpenId] = useState<number>();
  return (
    <>
      {entries.map((entry) => (
        <Card key={entry.parent_level_id} style={styles.entry}>
          <CommentRow
            threadGuid={guid}
            comment={entry}
            votes={entryVotes(entry)}
            rating={entry.rating_value}
            isEdited={entry.is_edited_parent}
            action={<Button kind="text" title="REPLIES" onPress={() => setOpenId(entry.parent_level_id)} />}
          />
        </Card>
      ))}
      <Replies
        guid={guid}
        entry={entries.find(({ parent_level_id }) => parent_level_id === openId)}
        onClose={() => setOpenId(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({ entry: { paddingBottom: 0 } });
