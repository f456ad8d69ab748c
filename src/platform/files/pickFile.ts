import { getDocumentAsync } from 'expo-document-picker';
import { type ImagePickerResult, launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { toast } from '@/platform/feedback';
import { requestPermission } from '@/platform/runtimePermission';

export type PickedFile = { uri: string; name: string; type: string; size?: number; width?: number; height?: number };

/** 0 to 1. Half is enough for everything that is looked at on a screen, and uploads in a fraction of the time. */
export const photoQuality = 0.5;

/** Takes a photo with the camera. Nothing when the user cancels or refuses the camera. */
export async function takePhoto(): Promise<PickedFile | undefined> {
  if (await requestPermission('camera')) {
    return photosOf(await launchCameraAsync({ quality: photoQuality }))[0];
  }
  // After a second refusal the system doesn't ask any more, and the button would seem dead.
  toast("Allow the camera in the phone's settings to take photos", { long: true });
}

/** Lets the user choose a photo from the gallery, which needs no permission. */
export async function pickPhoto(): Promise<PickedFile | undefined> {
  return photosOf(await launchImageLibraryAsync({ quality: photoQuality }))[0];
}

export async function pickPhotos({ limit }: { limit: number }) {
  return photosOf(
    await launchImageLibraryAsync({ quality: photoQuality, allowsMultipleSelection: true, selectionLimit: limit }),
  );
}

/** Lets the user choose a file, by default of any type. */
export async function pickDocument(type: string | string[] = '*/*'): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: true, base64: false });
  const document = assets?.[0];
  return (
    document && {
      uri: document.uri,
      name: document.name,
      type: document.mimeType ?? 'application/octet-stream',
      size: document.size,
    }
  );
}

function photosOf({ assets }: ImagePickerResult): PickedFile[] {
  return (assets ?? []).map(({ uri, fileName, mimeType, fileSize, width, height }) => ({
    uri,
    name: fileName ?? 'photo.jpg',
    type: mimeType ?? 'image/jpeg',
    size: fileSize,
    width,
    height,
  }));
}
