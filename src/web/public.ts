export { WebError } from './WebError';
