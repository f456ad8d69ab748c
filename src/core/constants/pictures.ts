import { settings } from '@/settings';

/** Placeholders for records without a picture. */
export const ImageConsts = settings.pictures;
