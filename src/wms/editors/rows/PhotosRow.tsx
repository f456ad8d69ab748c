import { type PickOptions, storeFile } from '@/core/files/attachments';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import { uploadPhoto } from '../photos';
import type { RowProps } from './rowProps';

const getPhoto = ({ takePhoto, onUpload }: PickOptions) => storeFile(takePhoto, uploadPhoto, onUpload);

export const PhotosRow = ({ field, attachments }: RowProps) => (
  <PhotoStrip label={field.label} getPhoto={getPhoto} {...attachments} />
);
