import dayjs from 'dayjs';
import { useState } from 'react';
import type { StoredFile } from '@/core/files/attachments';
import { putFile } from '@/core/files/uploads';
import type { PickedFile } from '@/platform/files/pickFile';

/** The photos taken while an editor is open. They are uploaded, but the header has no key that could carry them. */
export function usePhotos() {
  const [photos, setPhotos] = useState<StoredFile[]>([]);
  return {
    photos,
    onAdd: (photo: StoredFile) => setPhotos((earlier) => [...earlier, photo]),
    onRemove: (photo: StoredFile) => setPhotos((earlier) => earlier.filter((one) => one !== photo)),
  };
}

export const uploadPhoto = ({ uri }: PickedFile) => putFile(uri, newPhotoPath(), 'image/jpg');

/** The random part keeps photos of the same second apart: all devices share the folder. */
const newPhotoPath = () =>
  `VMImages/${dayjs().format('MMDDYYYYhhmmssA')}-${Math.random().toString(36).slice(2, 10)}.jpg`;
