import {
  addUpdatesStateChangeListener,
  checkForUpdateAsync,
  createdAt,
  fetchUpdateAsync,
  isEnabled,
  latestContext,
  manifest,
  reloadAsync,
  updateId,
} from 'expo-updates';

export type Updates = typeof updates;

/** The over-the-air update service. A build without its address counts as up to date. */
export const updates = {
  /** The available update, or undefined when the app is up to date. */
  async check(): Promise<object | undefined> {
    if (isEnabled) {
      const { manifest: offered, isRollBackToEmbedded } = await checkForUpdateAsync();
      return offered ?? (isRollBackToEmbedded ? { isRollBackToEmbedded } : undefined);
    }
  },

  /** Downloads the update and reports its progress (0 to 1). True when `restart` will load a new version. */
  async download(onProgress: (done: number) => void): Promise<boolean> {
    const listener = addUpdatesStateChangeListener(({ context }) => {
      if (context.isDownloading) {
        onProgress(context.downloadProgress);
      }
    });
    try {
      const { isNew, isRollBackToEmbedded } = await fetchUpdateAsync();
      return isNew || isRollBackToEmbedded;
    } finally {
      listener.remove();
    }
  },

  /** Starts the app anew, with the update that was fetched. */
  restart: (): Promise<void> => reloadAsync(),

  running: (): object => ({ updateId, createdAt, manifest }),
  pending: (): object | undefined => latestContext.downloadedManifest,
  latest: (): object | undefined => latestContext.latestManifest,
};
