import type { ReactNode } from 'react';
import type { RequestState } from '@/core/backend/useRequest';
import { Screen } from '@/core/frame/Screen';
import { noDataMessage } from '@/core/lists/listState';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import type { TaskPhoto } from './photos';

interface PhotoFrameProps {
  title: string;
  photos: RequestState<TaskPhoto[]>;
  footer?: ReactNode;
  /** Rendered once there are photos. */
  children: ReactNode;
}

/** The loading, error and empty states that the gallery and the deck share. */
export function PhotoFrame({ title, photos, footer, children }: PhotoFrameProps) {
  const hasPhotos = Boolean(photos.data?.length);
  const placeholder = photos.data ? (
    <Message icon="images-outline" text={noDataMessage} />
  ) : (
    <LoadingOrError message={photos.message} onRetry={photos.reload} />
  );
  return (
    <Screen title={title} footer={hasPhotos ? footer : null}>
      {photos.data ? <RetryBanner inset message={photos.message} onRetry={photos.reload} /> : null}
      {hasPhotos ? children : placeholder}
    </Screen>
  );
}
