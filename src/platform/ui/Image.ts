// Android decodes pictures in the background by itself; the browser has to be told.
export { Image } from 'expo-image';
