/*
 * Keeps uploaded files in memory and serves their content and metadata. A POST either carries a
 * whole file or belongs to an upload session, which `startUpload` opens and `continueUpload`
 * fills. Both ways end in `store`, and only then can a file be read. Other methods read: the bytes
 * with `alt=media`, otherwise the metadata.
 */
import { randomUUID } from 'node:crypto';
import { type Call, json, type Reply, type Service } from '../http';

type StoredFile = { bucket: string; name: string; contentType: string; token: string; created: string; bytes: Buffer };

/**
 * Keyed by "BUCKET/NAME", while `uploads` is keyed by the session's id.
 */
const files = new Map<string, StoredFile>();
const uploads = new Map<string, StoredFile>();

/** The cloud project's file store: "BUCKET/o/NAME". Small files come in one request, large ones in chunks. */
export const cloudStorage: Service = (path, call) => {
  // Decoding follows the split, so an encoded slash stays part of the name: "demo/o/a%2Fb.jpg"
  // gives the name "a/b.jpg".
  const [bucket = '', , name] = path.split('/').map(decodeURIComponent);
  if (call.method === 'POST') {
    const upload = uploads.get(call.url.searchParams.get('upload_id') ?? '');
    if (upload) return continueUpload(upload, call);
    const isWhole = call.headers['x-goog-upload-protocol'] === 'multipart';
    return isWhole ? storeWhole(bucket, call) : startUpload(bucket, call);
  }
  const file = files.get(`${bucket}/${name}`);
  if (!file) return json({ error: { code: 404, message: 'Not Found.' } }, 404);
  return call.url.searchParams.get('alt') === 'media'
    ? { type: file.contentType, headers: { 'Cache-Control': 'max-age=3600' }, body: file.bytes }
    : json(metadata(file));
};

/**
 * The name in the address wins over the one in the metadata; without either, the file gets a
 * random name. Empty metadata counts as an empty object.
 */
function newFile(bucket: string, call: Call, metadataJson: string): StoredFile {
  const wanted = JSON.parse(metadataJson || '{}') as { name?: string; contentType?: string };
  return {
    bucket,
    name: call.url.searchParams.get('name') ?? wanted.name ?? randomUUID(),
    contentType: wanted.contentType ?? 'application/octet-stream',
    token: randomUUID(),
    created: new Date().toISOString(),
    bytes: Buffer.alloc(0),
  };
}

function store(file: StoredFile, headers?: Record<string, string>): Reply {
  files.set(`${file.bucket}/${file.name}`, file);
  return { ...json(metadata(file)), headers };
}

/** The first part of the body describes the file, the second one is the file. */
function storeWhole(bucket: string, call: Call): Reply {
  const boundary = /boundary=([^;]+)/.exec(call.headers['content-type'] ?? '')?.[1] ?? '';
  const blank = '\r\n\r\n';
  const description = call.body.indexOf(blank) + blank.length;
  const second = call.body.indexOf(`\r\n--${boundary}`, description);
  const start = call.body.indexOf(blank, second + 2) + blank.length;
  // Searching from the end keeps file bytes that happen to contain the same text from cutting the
  // file short.
  const end = call.body.lastIndexOf(`\r\n--${boundary}--`);
  const file = newFile(bucket, call, call.body.toString('utf8', description, second));
  return store({ ...file, bytes: call.body.subarray(start, end) });
}

function startUpload(bucket: string, call: Call): Reply {
  const id = randomUUID();
  uploads.set(id, newFile(bucket, call, String(call.body)));
  // Works on a copy, so the call's own address stays as it was received.
  const address = new URL(call.url);
  address.searchParams.set('upload_id', id);
  return { headers: { 'X-Goog-Upload-Status': 'active', 'X-Goog-Upload-URL': address.href }, body: '' };
}

function continueUpload(file: StoredFile, call: Call): Reply {
  const command = call.headers['x-goog-upload-command'] ?? '';
  // One command can hold both words, as in "upload, finalize", so the last bytes must be appended
  // before the file is stored.
  if (String(command).includes('upload')) file.bytes = Buffer.concat([file.bytes, call.body]);
  if (String(command).includes('finalize')) return store(file, { 'X-Goog-Upload-Status': 'final' });
  return {
    headers: { 'X-Goog-Upload-Status': 'active', 'X-Goog-Upload-Size-Received': String(file.bytes.length) },
    body: '',
  };
}

/**
 * Leaves the bytes out of the JSON and gives their count as text.
 */
const metadata = ({ bytes, token, created, ...file }: StoredFile) => ({
  ...file,
  size: String(bytes.length),
  timeCreated: created,
  updated: created,
  downloadTokens: token,
});
