import { type PickOptions, storeFile } from '@/core/files/attachments';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import { uploadPhoto } from '../photos';
import type { RowProps } from './rowProps';

const quickPhoto = { flash: 'off', pictureSize: '1440x1080', oneTap: true } as const;

const getPhoto = ({ takePhoto, ...options }: PickOptions) =>
  storeFile(() => takePhoto(quickPhoto), uploadPhoto, options);

export const PhotosRow = ({ field, attachments }: RowProps) => (
  <PhotoStrip label={field.label} getPhoto={getPhoto} {...attachments} />
);
