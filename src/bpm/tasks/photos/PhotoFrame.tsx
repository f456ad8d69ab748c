import type { ReactNode } from 'react';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { Screen } from '@/core/frame/Screen';
import { Message } from '@/core/widgets/Message';
import type { TaskPhoto } from './photos';

interface PhotoFrameProps {
  title: string;
  photos?: readonly TaskPhoto[];
  /** Why they could not be loaded. */
  message: string;
  onRetry: () => void;
  footer?: ReactNode;
  /** Drawn once there are photos. */
  children: ReactNode;
}

/** What both ways through a task's photos do while there is none to show. */
export function PhotoFrame({ title, photos, message, onRetry, footer, children }: PhotoFrameProps) {
  const hasPhotos = Boolean(photos?.length);
  const instead = photos ? (
    <Message icon="images-outline" text="No data found !!" />
  ) : (
    <LoadingOrError message={message} onRetry={onRetry} />
  );
  return (
    <Screen title={title} footer={hasPhotos ? footer : null}>
      {hasPhotos ? children : instead}
    </Screen>
  );
}
