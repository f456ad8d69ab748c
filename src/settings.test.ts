import { readFileSync } from 'node:fs';

const example = readFileSync('.env.example', 'utf8');
const placeholders = Object.fromEntries(
  [...example.matchAll(/^(\w+)=(.*)$/gm)].map(([, name, value]) => [name, value]),
);
const release = Object.fromEntries(Object.entries(placeholders).map(([name, value]) => [name, `${value}/own`]));

/** The app's settings and its native configuration, as a build with these variables has them. */
function build(variables: Record<string, string>) {
  jest.resetModules();
  jest.replaceProperty(process, 'env', { NODE_ENV: 'test', ...variables });
  const config: typeof import('../app.config') = require('../app.config');
  const { settings }: typeof import('./settings') = require('./settings');
  return { settings, config, allowsCleartext: JSON.stringify(config).includes('"usesCleartextTraffic":true') };
}

afterEach(() => jest.restoreAllMocks());

test('a release fails with the list of what is missing, a placeholder or not https', () => {
  const broken = {
    ...release,
    EXPO_PUBLIC_GUID_URL: 'http://guid.example.com',
    EXPO_PUBLIC_FIREBASE_API_KEY: '',
    EXPO_PUBLIC_JQUERY_BASE: 'http://scripts.example.com/',
  };
  expect(() => build(broken)).toThrow(/GUID_URL must be https\n.*API_KEY is missing\n.*JQUERY_BASE must be https\n/);
  for (const name of Object.keys(release)) {
    expect(() => build({})).toThrow(`${name} is missing`);
    expect(() => build({ ...release, [name]: placeholders[name] ?? '' })).toThrow(`${name} is still the placeholder`);
  }
});

test('a release has no demo defaults and no cleartext traffic', () => {
  const { settings, config, allowsCleartext } = build({ ...release, UPDATES_CERTIFICATE: './certificate.pem' });
  expect(JSON.stringify(settings)).not.toMatch(/http:|demo/);
  expect(settings).toMatchObject({ jQueryBase: 'https://code.jquery.com/', uploadBucket: 'your-bucket/own' });
  expect(config.updates?.codeSigningCertificate).toBe('./certificate.pem');
  expect(allowsCleartext).toBe(false);
});

test('a release declares the microphone only with a voice agent', () => {
  const blocked = (variables: Record<string, string>) => build(variables).config.android?.blockedPermissions;
  expect(blocked(release)).toContain('android.permission.RECORD_AUDIO');
  expect(blocked({ ...release, EXPO_PUBLIC_VOICE_PROJECT_ID: 'p' })).not.toContain('android.permission.RECORD_AUDIO');
});

test('one setting makes a demo build', () => {
  const { settings, allowsCleartext } = build({ EXPO_PUBLIC_DEMO_URL: 'http://127.0.0.1:4300/' });
  expect(settings.configurationService).toBe('http://127.0.0.1:4300/configuration/');
  expect(settings.cloud.emulator).toBe('http://127.0.0.1:4300');
  expect(allowsCleartext).toBe(true);
});

test('the example file lists every setting', () => {
  const sources = readFileSync('src/settings.ts', 'utf8') + readFileSync('app.config.js', 'utf8');
  const names = [...sources.matchAll(/process\.env\.(\w+_\w+)/g)].map(([, name]) => name);
  expect(names.filter((name) => !example.includes(`${name}=`))).toEqual([]);
});
