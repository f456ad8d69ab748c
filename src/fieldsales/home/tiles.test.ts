import type { HomeTile } from '@/core/homes/TileGroup';
import { dashboardTiles, manageSections } from './tiles';

const names = (tiles: readonly HomeTile[] = []) => tiles.map(({ name }) => name).join(', ');

test.each([
  [0, 'Visits, Clients, Shop, Attendance', 'Clients, Orders, Returns, Shop'],
  [1, 'Visits, Attendance, Clients, Shop, Attendance', 'Clients, Orders, Returns, Attendance, Shop'],
  [2, 'Visits, Attendance, Clients, Shop, Attendance', 'Clients, Orders, Returns, Attendance, Shop'],
])('the tiles of user type %i', (userType, afterDocuments, dashboard) => {
  expect(names(manageSections(userType)[0]?.tiles.slice(6))).toBe(afterDocuments);
  expect(names(dashboardTiles(userType))).toBe(dashboard);
});
