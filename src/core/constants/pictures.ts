import { settings } from '@/settings';

/** What shows where a record has no picture of its own. */
export const ImageConsts = settings.pictures;

export const productLogo: number = require('../../../assets/icon-foreground.png');
