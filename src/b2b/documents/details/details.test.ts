import { partnerRows, shipperRows, showsAmounts } from './details';

const header = {
  vendor_name: 'Meridian',
  secondary_vendor_name: 'Corner Shop',
  primary_partner_name: 'Mills',
  secondery_partner_name: 'Boutique',
  primary_origin_warehouse_name: 'Depot',
  primary_destination_warehouse_name: 'Dock',
};

const texts = (rows: ReturnType<typeof shipperRows>) => rows.map((row) => row.join('')).join(' | ');

test.each([
  [1, 0, 'Partner Name: Mills | Pick From: Depot | Delivery To: Dock'],
  [1, 5, 'Distributor: Meridian | Retailer: Corner Shop | Ship To: Dock'],
  [2, 5, 'Distributor: Meridian | Retailer: Corner Shop | Ship To: Dock'],
  [14, 5, 'Primary Partner Name: Mills | Secondary Partner Name: Boutique | Pick From: Depot | Delivery To: Dock'],
  [20, 5, ''],
])('the partners of type %i with vendor %i', (type, vendor_id, expected) => {
  expect(texts(partnerRows(type, { ...header, vendor_id }))).toBe(expected);
});

test('shipper values are named, and blank where they are unknown', () => {
  const shipped = { shipping_mode: 4, shipment_type: 1, ship_LR_Number: 'LR-7', LRDate: '2026-03-09T10:00:00' };
  expect(texts(shipperRows(shipped))).toBe(
    'Shipment mode: RoadPriority | Shipment Type: PickUp | LR NO: LR-7 | LR Date: 2026/03/09',
  );
  expect(texts(shipperRows({ shipping_mode: 9, LRDate: null }))).toBe(
    'Shipment mode:  | Shipment Type:  | LR NO:  | LR Date: ',
  );
});

test('picks and packs have no amounts', () => {
  expect([1, 7, 8, 9, 11, 14].filter(showsAmounts)).toEqual([1, 7, 11, 14]);
});
