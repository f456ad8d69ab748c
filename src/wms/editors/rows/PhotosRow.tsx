import { type PickOptions, storeFile } from '@/core/files/attachments';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import { uploadPhoto } from '../photos';
import type { RowProps } from './rowProps';

const getPhoto = ({ takePhoto, ...options }: PickOptions) => storeFile(takePhoto, uploadPhoto, options);

export const PhotosRow = ({ field, attachments }: RowProps) => (
  <PhotoStrip label={field.label} getPhoto={getPhoto} {...attachments} />
);
