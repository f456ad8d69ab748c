import type { Preset } from '@/core/session/preset';
import { type DemoData, first } from '@/testing/samples';
import { organisationOf } from '../../demo-server/modules/organisation/data';
import { personRow, salesPersonsOf } from '../../demo-server/modules/pos/people';
import { settingsOf, terminalsOf } from '../../demo-server/modules/pos/stores';
import { customersOf } from '../../demo-server/modules/records/customers';

/** The demo's first store, with its first terminal, sales person and customer. For samples and tests only. */
export function sampleTill(data: DemoData) {
  const store = first(organisationOf(data).stores);
  return {
    store,
    terminal: first(terminalsOf(data)),
    salesPerson: personRow(first(salesPersonsOf(data, store))),
    customer: personRow(first(customersOf(data))),
  };
}

/** That till, ready for a sale. */
export function openTillPreset(data: DemoData): Preset {
  const { store, terminal, salesPerson, customer } = sampleTill(data);
  return {
    pos: {
      POSStoreData: store,
      POSStoreSettings: settingsOf(store),
      POSTerminalData: terminal,
      POSSalesPersonData: salesPerson,
      POSCustomerData: customer,
    },
  };
}
