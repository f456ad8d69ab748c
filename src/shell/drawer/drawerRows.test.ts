import { drawerModuleRows, rowsOfModules } from './drawerRows';

const labelsOf = (...names: string[]) =>
  rowsOfModules(
    names.map((name, id) => ({ id, name })),
    drawerModuleRows,
  ).map(({ id, label }) => `${id} ${label}`);

test.each([
  ['in the account’s order, whatever the case', ['wms', 'Bpm'], ['1 WMS', '2 Astrello']],
  ['without those that the drawer doesn’t know', ['b2b1', 'production'], ['1 Production']],
  ['once for each mention', ['pos', 'pos'], ['1 Tallex', '2 Tallex']],
])('shows the modules %s', (_, names, rows) => {
  expect(labelsOf(...names)).toEqual(rows);
});
