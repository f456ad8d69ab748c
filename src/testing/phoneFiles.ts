type Response = { status?: number; body: string };

const lost = (): Promise<Response> => Promise.reject(new Error('Unable to resolve host'));

/** A phone's files and its connection, behind `react-native-blob-util`. */
export const phoneFiles = {
  requests: [] as { address: string; headers: Record<string, string> }[],
  respond: lost as () => Promise<Response>,
  /** Tells the running download that bytes have arrived. */
  progress: () => {},
  /** The app's own files: path to Base64. */
  cached: new Map<string, string>(),
  /** The names in the Download folder. */
  downloads: [] as string[],
  opened: [] as string[],
  reset: () => {
    Object.assign(phoneFiles, { requests: [], respond: lost, cached: new Map(), downloads: [], opened: [] });
  },
};

const base64 = (text: string) => Buffer.from(text).toString('base64');
const nameIn = (path: string) => path.replace('/Download/', '');

function fetch(path: string, address: string, headers: Record<string, string>) {
  phoneFiles.requests.push({ address, headers });
  let cancel = () => {};
  const download = new Promise((resolve, reject) => {
    cancel = () => reject(new Error('canceled'));
    phoneFiles.respond().then(({ status = 200, body }) => {
      phoneFiles.cached.set(path, base64(body));
      resolve({ info: () => ({ status }), base64: () => base64(body) });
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
    exists: async (path: string) => phoneFiles.downloads.includes(nameIn(path)),
    readFile: async (path: string) => phoneFiles.cached.get(path),
    writeFile: async (path: string, content: string) => void phoneFiles.cached.set(path, content),
    cp: async (_: string, path: string) => void phoneFiles.downloads.push(nameIn(path)),
    scanFile: async () => {},
  },
  MediaCollection: {
    copyToMediaStore: async ({ name }: { name: string }) => void phoneFiles.downloads.push(name),
  },
  android: { actionViewIntent: async (path: string) => void phoneFiles.opened.push(path) },
};

/** Stands in for the `File` of `expo-file-system`. */
export class CachedFile {
  private readonly path: string;

  constructor(uri: string) {
    this.path = uri.replace('file://', '');
  }

  base64 = async () => phoneFiles.cached.get(this.path);
}
