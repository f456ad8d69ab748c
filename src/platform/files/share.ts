import { File, Paths } from 'expo-file-system';
import RNShare, { Social } from 'react-native-share';
import { addressOf } from './files';

export type Shared = {
  title?: string;
  subject?: string;
  message?: string;
  /** Paths or addresses of local files, or data addresses. */
  files?: string[];
  /** MIME type of the files. */
  type?: string;
  email?: string;
  phone?: string;
  /** Shares straight to one app, such as "whatsapp". The sheet opens for an app that the system doesn't know. */
  app?: string;
};

/** Opens the system's share sheet. False when the user closed it. */
export async function share({ files = [], phone, app, ...texts }: Shared): Promise<boolean> {
  // An empty list of files, or a missing receiver, makes the package fail.
  const urls = files.length ? await Promise.all(files.map(shareable)) : undefined;
  const options = { ...texts, recipient: phone ?? '', urls, useInternalStorage: true };
  const social = directApps.find((known) => known === app);
  const result = social
    ? await RNShare.shareSingle({ ...options, social })
    : await RNShare.open({ ...options, failOnCancel: false });
  return result.success;
}

/** Other apps may read the app's cache and the device's Download folder. Android 10 downloads to neither. */
async function shareable(file: string): Promise<string> {
  const address = addressOf(file);
  if (!address.includes('/Android/data/')) return address;
  const source = new File(address);
  const copy = new File(Paths.cache, source.name);
  await source.copy(copy, { overwrite: true });
  return copy.uri;
}

const directApps = [
  Social.Whatsapp,
  Social.Facebook,
  Social.Twitter,
  Social.Email,
  Social.Instagram,
  Social.Telegram,
  Social.Sms,
] as const;
