import { toast } from '@/platform/feedback';
import { copyToDownloads } from './download.web';
import type * as Native from './share';

/** Without a share sheet, the texts go to the clipboard and the files to the download folder. */
export const share: typeof Native.share = async ({ title, subject, message, files = [], type }) => {
  const attached = await Promise.all(files.map((address, index) => fileAt(address, `file-${index + 1}`, type)));
  const content: ShareData = { title: subject ?? title, text: message, ...(attached.length && { files: attached }) };
  if (navigator.canShare?.(content)) {
    return navigator.share(content).catch(() => {});
  }

  for (const file of attached) {
    await copyToDownloads(URL.createObjectURL(file), file.name);
  }
  if (message) {
    await navigator.clipboard.writeText(message);
    toast('Copied');
  }
};

async function fileAt(address: string, name: string, type?: string) {
  const content = await (await fetch(address)).blob();
  const mime = type ?? content.type;
  return new File([content], `${name}.${mime.split(/[/+]/)[1] ?? 'bin'}`, { type: mime });
}
