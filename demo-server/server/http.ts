import { readFile } from 'node:fs/promises';
import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';

export type Call = {
  method: string;
  /** The origin that the client used, such as "http://10.0.2.2:4300". */
  origin: string;
  url: URL;
  headers: IncomingHttpHeaders;
  body: Buffer;
};

export type Reply = {
  status?: number;
  type?: string;
  headers?: Record<string, string>;
  body: string | Buffer;
  /** Drops the connection in the middle of the body. */
  isCutOff?: boolean;
};

/** Placeholder for the server's origin in the data, which differs between the browser and an emulator. */
export const here = 'http://demo.local';

/** Handles the requests under one prefix; `path` is the rest. Returns undefined for "not found". */
export type Service = (path: string, call: Call) => Reply | undefined | Promise<Reply | undefined>;

export const json = (value: unknown, status = 200): Reply => ({
  status,
  type: 'application/json',
  body: JSON.stringify(value),
});

export async function readCall(request: IncomingMessage): Promise<Call> {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part as Buffer);
  const origin = `http://${request.headers.host ?? '127.0.0.1'}`;
  return {
    method: request.method ?? 'GET',
    origin,
    url: new URL(origin + (request.url ?? '/')),
    headers: request.headers,
    body: Buffer.concat(parts),
  };
}

/** The app may run from another origin: the development server's, or that of a sandboxed page. */
export function send(response: ServerResponse, call: Call, reply: Reply) {
  response.writeHead(reply.status ?? 200, {
    'Access-Control-Allow-Origin': '*',
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': call.headers['access-control-request-headers'] ?? '*',
    'Access-Control-Expose-Headers': '*',
    'Access-Control-Max-Age': '600',
    ...(reply.type && { 'Content-Type': reply.type }),
    ...reply.headers,
  });
  // Chromium silently repeats a request whose keep-alive socket closes before the first byte, so send one.
  if (reply.isCutOff) response.write(Buffer.from(reply.body).subarray(0, 1), () => response.destroy());
  else response.end(call.method === 'HEAD' ? undefined : reply.body);
}

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
};

export const contentType = (name: string) => types[extname(name)] ?? 'application/octet-stream';

/** Serves the files of a folder. */
export const folder =
  (root: string, headers?: Record<string, string>): Service =>
  async (path) => {
    const file = normalize(join(root, decodeURIComponent(path)));
    if (!file.startsWith(root + sep)) return undefined;
    const body = await readFile(file).catch(() => undefined);
    return body && { type: contentType(file), headers, body };
  };
