import { contentType, here, json, type Reply } from './http';

export class Refusal extends Error {}

/** Refuses the request with a reason that the app shows: `const task = find(id) ?? refuse('There is no such task')`. */
export function refuse(reason: string): never {
  throw new Refusal(reason);
}

class RawResponse {
  constructor(readonly reply: Reply) {}
}

/** A record in its envelope, serialised into a JSON string. */
export const wrapped = (value: object) => JSON.stringify(enveloped(value));

/** A file as the response body; its name gives the content type. */
export const file = (name: string, body: Buffer) => new RawResponse({ type: contentType(name), body });

const enveloped = (value: object) => ({ api_status_id: 200, status_message: 'Success', ...value });

/** Turns an operation's return value into the HTTP response. */
export function toReply(value: unknown, origin: string): Reply {
  const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value);
  const reply = value instanceof RawResponse ? value.reply : json(isRecord ? enveloped(value) : (value ?? null));
  return typeof reply.body === 'string' ? { ...reply, body: reply.body.replaceAll(here, origin) } : reply;
}
