import { testScreens } from '@/testing/testScreens';
import { LegacyPOSDashboard } from './LegacyPOSDashboard';
import { personCaption } from './legacyDashboard';

test.each([
  ['customer', '', '', 'CLICK TO SELECT CUSTOMER'],
  ['customer', '', '9000', 'YOU WITH 9000'],
  ['salesPerson', 'Asha', '9000', 'SALES PERSON  Mr./Ms. ASHA'],
] as const)('the %s %p with the number %p reads %p', (role, name, PhoneNumber, caption) => {
  expect(personCaption(role, { name, PhoneNumber })).toBe(caption);
});

// It is in no module's table, so no sample opens it.
testScreens({ table: { LegacyPOSDashboard: () => LegacyPOSDashboard }, app: 'pos', user: 'manager', screens: {} });
