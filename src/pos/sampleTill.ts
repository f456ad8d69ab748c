import type { Preset } from '@/testing/preset';
import { type DemoData, first } from '@/testing/samples';
import { catalogueOf } from '../../demo-server/modules/catalogue/products';
import { organisationOf } from '../../demo-server/modules/organisation/data';
import { personRow, salesPersonsOf } from '../../demo-server/modules/pos/people';
import { itemIdOf } from '../../demo-server/modules/pos/products';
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

/** Puts one unit of each SKU code into that customer's cart. */
export function cartPreset(data: DemoData, codes: readonly string[]): Preset {
  const { store, salesPerson, customer } = sampleTill(data);
  const skus = codes.map((code) => first(catalogueOf(data).skus, (sku) => sku.code === code));
  return {
    writes: skus.map((sku) => [
      'insert_pos_cart_item',
      {
        customer_id: customer.id,
        selling_price: sku.product.price,
        item_id: itemIdOf(store, sku),
        facility_row_id: store.row_id,
        sales_person_row_id: salesPerson.id,
      },
    ]),
  };
}
