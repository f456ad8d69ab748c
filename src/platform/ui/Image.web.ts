export { Image } from 'expo-image';

// By default the browser holds a frame back until its pictures are decoded, which stalls a scrolling grid of photos.
// expo-image has no prop for the attribute.
document.addEventListener(
  'load',
  ({ target }) => {
    if (target instanceof HTMLImageElement) target.decoding = 'async';
  },
  { capture: true },
);
