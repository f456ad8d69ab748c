import { configData } from '@/core/session/binding';
import { type Launch, launchOf, type StoredBinding } from './launch';

const binding = { secretCode: 'demo', oAuth: 'o', appKey: 'BPM', appId: 'RN', dBName: 'db' };
const bound: StoredBinding = {
  ConfigData: configData(binding),
  BrandUrlEncode: 'b',
  LogInUrlEncode: 'l',
  SessionToken: '',
  InterfaceType: 'RN',
};

const web = (appKey: string) => ({ InterfaceType: 'RNW', ConfigData: configData({ ...binding, appKey }) });

const starts: [string, Partial<StoredBinding>, Launch][] = [
  ['a new device', { ConfigData: configData(null) }, 'Configuration'],
  ['a binding that is a list', { ConfigData: configData([1]) }, 'Configuration'],
  ['a native tenant', {}, 'SignIn'],
  ['a native tenant without its sign-in page', { LogInUrlEncode: '' }, 'Configuration'],
  ['a stored session', { SessionToken: 't' }, 'restore'],
  ['a stored session of an incomplete binding', { SessionToken: 't', BrandUrlEncode: '' }, 'Configuration'],
  ['a web tenant, in lower case', { ...web('Single'), InterfaceType: 'rnw', BrandUrlEncode: '' }, 'webHome'],
  ['a multi-module web tenant', web('Multi'), 'WebLogin'],
  ['a web tenant of an unknown type', web('Kiosk'), 'Configuration'],
  ['a web tenant of a native type', web('BPM'), 'Configuration'],
  ['a web tenant with a session', { InterfaceType: 'RNW', SessionToken: 't' }, 'restore'],
  ['a tenant reset by the user', { InterfaceType: '', BrandUrlEncode: '', LogInUrlEncode: '' }, 'SignIn'],
];

test.each(starts)('%s', (_, stored, launch) => {
  expect(launchOf({ ...bound, ...stored })).toBe(launch);
});
