type Response = { status?: number; body: string | Buffer };

const lost = (): Promise<Response> => Promise.reject(new Error('Unable to resolve host'));

/** A phone's files and its connection, behind `react-native-blob-util`. */
export const phoneFiles = {
  requests: [] as { address: string; headers: Record<string, string> }[],
  respond: lost as (address: string) => Promise<Response>,
  /** Tells the running download that bytes have arrived. */
  progress: () => {},
  /** The phone's files: path to Base64. */
  files: new Map<string, string>(),
  /** The names in the Download folder. */
  get downloads() {
    return [...phoneFiles.files.keys()].flatMap((path) => /^\/Download\/(.*)/.exec(path)?.[1] ?? []);
  },
  opened: [] as string[],
  reset: () => {
    Object.assign(phoneFiles, { requests: [], respond: lost, files: new Map(), opened: [] });
  },
};

const base64 = (content: string | Buffer) => Buffer.from(content as string).toString('base64');

const copy = async (from: string, to: string) => void phoneFiles.files.set(to, phoneFiles.files.get(from) ?? '');

/** Android numbers an equal name before its extension if that is the type's, else after it. */
const numbered = (name: string, mimeType: string) =>
  mimeType.endsWith('/pdf') ? name.replace('.pdf', ' (1).pdf') : `${name} (1)`;

function fetch(path: string, address: string, headers: Record<string, string>) {
  phoneFiles.requests.push({ address, headers });
  let cancel = () => {};
  const download = new Promise((resolve, reject) => {
    cancel = () => reject(new Error('canceled'));
    phoneFiles.respond(address).then(({ status = 200, body }) => {
      phoneFiles.files.set(path, base64(body));
      // Text is decoded, and its letters are taken for bytes.
      const encode = headers['RNFB-Response'] ? base64 : (text: typeof body) => btoa(String(text));
      resolve({ info: () => ({ status }), base64: () => encode(body) });
    }, reject);
  });
  return Object.assign(download, {
    cancel,
    progress: (_: unknown, report: () => void) => {
      phoneFiles.progress = report;
      return download;
    },
  });
}

/** Stands in for the package: `jest.mock('react-native-blob-util', () => require('@/testing/phoneFiles').blobUtil)`. */
export const blobUtil = {
  config: ({ path = '' }) => ({
    fetch: (_method: string, address: string, headers: Record<string, string>) => fetch(path, address, headers),
  }),
  fs: {
    dirs: { CacheDir: '/cache', LegacyDownloadDir: '/Download' },
    exists: async (path: string) => phoneFiles.files.has(path),
    stat: async (path: string) => ({ size: phoneFiles.files.get(path)?.length ?? (await Promise.reject()) }),
    readFile: async (path: string) => phoneFiles.files.get(path),
    writeFile: async (path: string, content: string) => void phoneFiles.files.set(path, content),
    cp: copy,
    scanFile: async () => {},
  },
  MediaCollection: {
    copyToMediaStore: ({ name, mimeType }: { name: string; mimeType: string }, _: 'Download', path: string) =>
      copy(path, `/Download/${phoneFiles.downloads.includes(name) ? numbered(name, mimeType) : name}`),
  },
  android: { actionViewIntent: async (path: string) => void phoneFiles.opened.push(path) },
};

/** Stands in for the `File` of `expo-file-system`. */
export class CachedFile {
  private readonly path: string;

  constructor(uri: string) {
    this.path = uri.replace('file://', '');
  }

  get type() {
    return /\/[\w.()%-]+\.pdf$/.test(this.path) ? 'application/pdf' : '';
  }

  base64 = async () => phoneFiles.files.get(this.path);
}
