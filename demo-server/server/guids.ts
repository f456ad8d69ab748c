import { randomUUID } from 'node:crypto';
import { json, type Service } from './http';

/** "api/generate/v1" returns one GUID, "api/generate/v1/count/5" five, as a list. */
export const guids: Service = (path) => {
  const count = /^api\/generate\/v1(?:\/count\/(\d+))?\/?$/.exec(path);
  return count ? json(Array.from({ length: Number(count[1] ?? 1) }, () => randomUUID())) : undefined;
};
