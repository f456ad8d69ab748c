export { useAuth } from './auth';
export { WebError } from './signIn/WebError';
