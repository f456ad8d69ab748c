import { useState } from 'react';
import type { StoredFile } from './attachments';

/** The photos of a form, as props for `PhotoStrip`. */
export function usePhotos() {
  const [photos, setPhotos] = useState<StoredFile[]>([]);
  return {
    photos,
    onAdd: (photo: StoredFile) => setPhotos((before) => [...before, photo]),
    onRemove: (photo: StoredFile) => setPhotos((before) => before.filter((one) => one !== photo)),
  };
}
