import dayjs from 'dayjs';
import { putFile } from '@/core/files/uploads';
import type { PickedFile } from '@/platform/files/pickFile';

/** The photo is only uploaded: a document's header has no key that could carry it. */
export const uploadPhoto = ({ uri }: PickedFile) => putFile(uri, newPhotoPath(), 'image/jpg');

/** The random part keeps photos of the same second apart: all devices share the folder. */
const newPhotoPath = () =>
  `VMImages/${dayjs().format('MMDDYYYYhhmmssA')}-${Math.random().toString(36).slice(2, 10)}.jpg`;
