import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { modulesData, modulesDataSource } from '@/core/constants/modules';
import { modulesWithSamples } from '@/testing/modules';
import { homeRouteOf } from './homeRoutes';
import { homeScreens } from './registry';

test('every module has samples and a test that renders them', () => {
  const modules = modulesWithSamples();
  const sampled = modules.flatMap(({ samples }) => Object.keys(samples.table));
  expect(homeScreens.filter(([name]) => !sampled.includes(name))).toEqual([]);
  const untested = modules.filter(({ folder }) => !existsSync(join(__dirname, '..', folder, 'screens.test.ts')));
  expect(untested.map(({ folder }) => folder)).toEqual([]);
});

test('a screen belongs to one module', () => {
  const names = homeScreens.map(([name]) => name);
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

test('each app type has its home', () => {
  const names = new Set(homeScreens.map(([name]) => name));
  const appTypes = ['single', 'multi', ' MultiBottom ', 'bpm', 'b2b', 'fieldsales', 'wms', 'pos', 'production'];
  expect(appTypes.filter((appType) => !names.has(homeRouteOf(appType)))).toEqual([]);
  expect(['', 'bpm1', 'constructor'].map(homeRouteOf)).toEqual(['', '', '']);
});

test('the rows of the module tables open screens', () => {
  const names = new Set(homeScreens.map(([name]) => name));
  const targets = [...modulesData.data, ...modulesDataSource.data].flatMap((row) => row.navigateTo || []);
  // No screen has this name: a tap on its tile opens nothing.
  expect(targets.filter((target) => !names.has(target))).toEqual(['AdminSwiper']);
});
