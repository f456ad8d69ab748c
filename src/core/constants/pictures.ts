import { settings } from '@/settings';

/** Placeholders for records without a picture. */
export const ImageConsts = settings.pictures;

export const productLogo: number = require('../../../assets/icon-foreground.png');
