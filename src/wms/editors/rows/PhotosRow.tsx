import { useState } from 'react';
import { type PickOptions, storeFile } from '@/core/files/attachments';
import { PhotoCamera } from '@/core/files/PhotoCamera';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import type { PickedFile } from '@/platform/files/pickFile';
import { uploadPhoto } from '../photos';
import type { RowProps } from './rowProps';

export function PhotosRow({ field, attachments }: RowProps) {
  const [camera, setCamera] = useState<{ resolve: (photo?: PickedFile) => void }>();

  async function takePhoto() {
    const photo = await new Promise<PickedFile | undefined>((resolve) => setCamera({ resolve }));
    setCamera(undefined);
    return photo;
  }

  const getPhoto = ({ onUpload }: PickOptions) => storeFile(takePhoto, uploadPhoto, onUpload);

  return (
    <>
      <PhotoStrip label={field.label} getPhoto={getPhoto} {...attachments} />
      {camera ? <PhotoCamera onClose={camera.resolve} /> : null}
    </>
  );
}
