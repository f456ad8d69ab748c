/*
 * Serves the tree of tree.ts to the database SDK over its web socket protocol. The frames of a
 * socket are joined into one JSON message, which `respond` turns into a read, a write or a change
 * to the set of listeners that all sockets share. A write is stored first, then pushed to the
 * listeners it touches, and acknowledged last. Outgoing messages go through `send`, which puts the
 * origin that the client connected to in place of `here`.
 */
import { randomUUID } from 'node:crypto';
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { here } from '../http';
import { isTree, keysOf, readTree, type Value, writeTree } from './tree';

/** The limit and the end it counts from; the first and the last key, and whether each is included. */
type Query = { l?: number; vf?: 'l' | 'r'; sp?: string; sin?: boolean; ep?: string; ein?: boolean };
/**
 * `r` returns in the acknowledgement, so that the client can pair it with its request; `a` is the
 * action and `b` its arguments.
 */
type Request = { r: number; a: string; b: { p: string; d?: Value; q?: Query; t?: number } };
type Listener = { socket: WebSocket; path: string; query?: Query; tag?: number };

const invalidPayload = 1007;

/** The cloud project's realtime database: one tree, served over a web socket. */
export function serveCloudDatabase(server: Server) {
  const listeners = new Set<Listener>();
  const sockets = new WebSocketServer({ server, path: '/.ws' });

  sockets.on('connection', (socket, request) => {
    // This must precede the first `send`, which looks the origin up.
    origins.set(socket, `http://${request.headers.host}`);
    send(socket, { t: 'c', d: { t: 'h', d: { ts: Date.now(), v: '5', h: request.headers.host, s: randomUUID() } } });

    let pendingFrames = 0;
    let frames = '';
    socket.on('message', (data) => {
      const frame = String(data);
      // A bare number announces a message of that many frames; "0" only keeps the connection alive.
      if (!pendingFrames && /^\d+$/.test(frame)) {
        pendingFrames = Number(frame);
        return;
      }
      frames += frame;
      // After "3", the count falls to 2, 1 and 0, and only the third frame goes on to parsing. A
      // message that was not announced stays at 0 and is parsed at once.
      pendingFrames = Math.max(0, pendingFrames - 1);
      if (pendingFrames) return;
      try {
        const message = JSON.parse(frames) as { t: string; d: Request };
        if (message.t === 'd') respond(socket, message.d);
      } catch {
        // Errors thrown by `respond` end up here too, not only malformed JSON.
        socket.close(invalidPayload);
      }
      frames = '';
    });
    // Without a listener, a protocol error would end the process.
    socket.on('error', () => socket.terminate());
    socket.on('close', () => forget((listener) => listener.socket === socket));
  });

  function respond(socket: WebSocket, { r, a: action, b: { p: path, d: value, q: query, t: tag } }: Request) {
    let result: Value = {};
    if (action === 'q') {
      const listener = { socket, path: clean(path), query, tag };
      listeners.add(listener);
      push(listener);
    } else if (action === 'n') {
      // One socket can listen to the same path with several queries; the tag tells them apart.
      forget((one) => one.socket === socket && one.path === clean(path) && one.tag === tag);
    } else if (action === 'p') {
      // A null value deletes the path, as does a missing one.
      writeTree(path, resolved(value ?? null));
      for (const listener of listeners) if (touches(listener.path, clean(path))) push(listener);
    } else if (action === 'g') {
      result = selected(readTree(path), query);
    }
    send(socket, { t: 'd', d: { r, b: { s: 'ok', d: result } } });
  }

  // Sends the whole selection each time rather than the difference, so a listener needs no earlier
  // state.
  function push({ socket, path, query, tag }: Listener) {
    send(socket, { t: 'd', d: { a: 'd', b: { p: path, d: selected(readTree(path), query), t: tag } } });
  }

  function forget(isOver: (listener: Listener) => boolean) {
    for (const listener of listeners) if (isOver(listener)) listeners.delete(listener);
  }

  // Open web sockets would keep the HTTP server from finishing its close.
  return () => {
    for (const socket of sockets.clients) socket.terminate();
  };
}

const origins = new WeakMap<WebSocket, string>();

const send = (socket: WebSocket, message: object) =>
  socket.send(JSON.stringify(message).replaceAll(here, origins.get(socket) ?? here));
const clean = (path: string) => keysOf(path).join('/');
/**
 * A write concerns listeners above and below its path. The added slash makes "chats/7" touch
 * "chats/7/a" but not "chats/70".
 */
const touches = (one: string, other: string) => `${one}/`.startsWith(`${other}/`) || `${other}/`.startsWith(`${one}/`);

/** Resolves server timestamp placeholders. */
function resolved(value: Value): Value {
  if (!isTree(value)) return value;
  if (value['.sv'] === 'timestamp') return Date.now();
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, resolved(inner)]));
}

/** The children that a query selects, by key. */
function selected(value: Value, query?: Query): Value {
  if (!query || !isTree(value)) return value;
  const { l: limit = Number.POSITIVE_INFINITY, vf: from, sp: start, sin = true, ep: end, ein = true } = query;
  const keys = Object.keys(value)
    .filter((key) => start === undefined || key > start || (sin && key === start))
    .filter((key) => end === undefined || key < end || (ein && key === end))
    .sort();
  // Of the keys a, b and c, a limit of 2 keeps a and b when counted from "l", otherwise b and c.
  // Without a limit, the infinite bound keeps all keys in both cases.
  const wanted = from === 'l' ? keys.slice(0, limit) : keys.slice(-limit);
  return Object.fromEntries(wanted.map((key) => [key, value[key] ?? null]));
}
