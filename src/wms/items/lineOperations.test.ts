/*
 * Pins the requests for document lines as exact text, so a changed field order, type or omission
 * fails a test. One table holds the expected texts for each document type, and a single
 * parameterised test builds the requests from a shared header and chosen group and compares them
 * all at once. The remaining tests change the header or the choice to cover what the table can't
 * show: the location of a pick, a missing box and a shipment with another reference type.
 */
import type { LineRequest, Target } from './bodies';
import { bulkRequest, quantityRequest, scanRequest } from './lineOperations';
import { lookUpRequest } from './scans';

/**
 * The values are mostly distinct, so that a field filled from the wrong source shows in the text:
 * 52 is the origin warehouse and 53 the destination. `brand_id` is null to show that nulls are
 * sent, as `brand_id:null` in the sale order. The reference type 9 matters to the shipment, whose
 * box look-up the last test expects to vanish with 7.
 */
const header: Target['header'] = {
  row_id: 50,
  guid_id: 'G',
  voucher_reference_type: 9,
  primary_partner_id: 51,
  primary_origin_warehouse_id: 52,
  primary_destination_warehouse_id: 53,
  source_pincode: 'from',
  destination_pincode: 'to',
  brand_id: null,
  price_tax_type: 2,
  is_single_tax: true,
  is_inventory_check: 0,
  is_facility_location: 1,
  margin_id: 31,
  partner_group_margin_id: 32,
  facility_margin_id: 33,
  product_margin_id: 34,
  sku_batch_margin_id: 35,
};
/**
 * Carries the ids of both a box and a location, so one target serves every row: the pack sends
 * `facilitybox_id:60`, while pick and putaway send `location_id:80`.
 */
const chosen = { box_id: 60, box_code: 'B1', location_id: 80 };

/** The request as it is sent, without the quotes around keys: order, types and omissions all show. */
const sent = (request?: LineRequest) =>
  request && `${request.operation} ${JSON.stringify(request.body).replace(/"(\w+)":/g, '$1:')}`;

/**
 * For types whose bodies don't depend on where the code was scanned. Spread into a row it fills
 * both `field` and `camera`; as the value of `box` or `location` it describes both look-ups.
 */
const sameOnBoth = (request: string) => ({ field: request, camera: request });

/**
 * A key left out of a row states that the type has no such request. The pick has no `bulk`, and
 * the stock transfer has nothing but its name and type, so all of its requests must be undefined.
 * In the `quantity` texts, 70 and 4 are the line id and quantity that the test passes in, and
 * `search_text` is empty because no code was scanned.
 */
const types = [
  {
    name: 'pack',
    voucherType: 9,
    ...sameOnBoth(
      'update_pack_item_by_scan {voucher_row_id:50,guid:"G",voucher_type:9,reference_type:9,is_single_tax:true,is_item_level:false,search_text:"A",origin_facility_id:52,facilitybox_id:60}',
    ),
    quantity:
      'update_pack_item_by_item_id {voucher_row_id:50,guid:"G",voucher_type:9,reference_type:9,is_single_tax:true,is_item_level:false,search_text:"",origin_facility_id:52,facilitybox_id:60,item_row_id:70,quantity:4}',
    bulk: 'update_pack_item_csv {FromFacilityId:52,OrderId:"G",voucher_type:9,reference_type:9,is_single_tax:true,is_item_level:false,PackProducts:[{SKU:"A",Quantity:1,BoxCode:"B1"}]}',
    box: {
      field: 'packing_boxes_info {search_text:"A",origin_facility_id:52,guid_id:"G"}',
      camera: 'packing_boxes_info {search_text:"A",origin_facility_id:52}',
    },
  },
  {
    name: 'shipment',
    voucherType: 11,
    field:
      'voucher_item_insert__update {partner_id:51,source_pincode:"from",reference_type:9,voucher_type:11,is_item_level:false,voucher_row_id:50,guid:"G",search_text:"A",origin_facility_id:52,tax_type:2}',
    camera:
      'voucher_item_insert__update {partner_id:51,source_pincode:"from",reference_type:9,is_item_level:false,voucher_row_id:50,guid:"G",search_text:"A",origin_facility_id:52,tax_type:2}',
    quantity:
      'voucher_item_insert__update {partner_id:51,source_pincode:"from",reference_type:9,is_item_level:false,voucher_row_id:50,guid:"G",search_text:"",origin_facility_id:52,tax_type:2,voucher_type:11,item_row_id:70,quantity:4}',
    bulk: 'update_pack_item_csv {voucher_reference_type:9,facility_id:52,orderid:"G",sourcepincode:"from",tax_type:2,partner_id:51,ExcelProducts:[{SKU:"A",Orderquantity:1,ShippedQuantity:1}]}',
    box: sameOnBoth('PackBoxToShipItems {reference_type:9,guid_id:"G",search_text:"A",origin_facility_id:52}'),
  },
  {
    name: 'pick',
    voucherType: 8,
    ...sameOnBoth(
      'update_pick_item_by_scan {search_text:"A",voucher_row_id:50,is_facility_location:1,is_item_level:0,origin_facility_id:52,reference_type:9,is_single_tax:true,location_id:80}',
    ),
    quantity:
      'update_pick_list_item_by_id {search_text:"",voucher_row_id:50,is_facility_location:1,is_item_level:0,origin_facility_id:52,reference_type:9,is_single_tax:true,location_id:80,item_row_id:70,quantity:4}',
    location: sameOnBoth('pick_location_info {search_text:"A",facility_id:52}'),
  },
  {
    name: 'putaway',
    voucherType: 6,
    field:
      'update_putaway_item_by_scan {reference_type:9,voucher_type:6,location_id:80,voucher_row_id:50,is_item_level:false,search_text:"A",origin_facility_id:52}',
    camera:
      'update_putaway_item_by_scan {reference_type:9,location_id:80,voucher_row_id:50,is_item_level:false,search_text:"A",origin_facility_id:52}',
    quantity:
      'update_putaway_item_by_scan {reference_type:9,location_id:80,voucher_row_id:50,is_item_level:false,search_text:"",origin_facility_id:52,item_row_id:70,quantity:4}',
    location: sameOnBoth('Bring_putaway_location_info {search_text:"A",facility_id:52,guid_id:"G"}'),
  },
  {
    name: 'sale order',
    voucherType: 7,
    ...sameOnBoth(
      'voucher_item_insert__update {voucher_type:7,brand_id:null,source_pincode:"from",partner_id:51,tax_type:2,search_text:"A",is_single_tax:true,voucher_row_id:50,origin_facility_id:52,is_inventory_check:0,marginid:31,partnergroupmarginid:32,facilitymarginid:33,productmarginid:34,batchmarginid:35,guid:"G",is_item_level:0,quantity:1}',
    ),
    quantity:
      'voucher_item_insert__update {voucher_type:7,brand_id:null,source_pincode:"from",partner_id:51,tax_type:2,destination_pincode:"to",search_text:"",is_single_tax:true,voucher_row_id:50,origin_facility_id:52,is_inventory_check:0,guid:"G",is_item_level:false,item_row_id:70,quantity:4}',
    bulk: 'voucher_so_items_insert_or_update_bulk_csv {ExcelProducts:[{SKU:"A",Quantity:1}],sourcepincode:"from",order_id:"G",tax_type:2,supplierid:51,facility_id:52,voucher_type:7,reference_type:9,is_single_tax:true,is_inventory_check:0,FromMobile:true}',
  },
  {
    name: 'GRN',
    voucherType: 2,
    ...sameOnBoth(
      'voucher_item_insert__update {reference_type:9,voucher_type:2,is_batch_wise:0,voucher_row_id:50,search_text:"A",destination_facility_id:53,is_single_tax:true}',
    ),
    quantity:
      'voucher_item_insert__update {reference_type:9,voucher_type:2,is_batch_wise:0,voucher_row_id:50,search_text:"",destination_facility_id:53,is_single_tax:true,item_row_id:70,quantity:4}',
    bulk: 'update_GRN_item_bulk_by_csv {OrderId:"G",FacilityId:53,is_item_level:false,is_single_tax:true,ExcelProducts:[{SKU:"A",InvoiceQuantity:1,ReceivedQuantity:1}]}',
  },
  {
    name: 'purchase order',
    voucherType: 1,
    field:
      'voucher_item_insert__update {partner_id:51,search_text:"A",voucher_row_id:50,is_item_level:false,voucher_type:1,reference_type:9,guid:"G"}',
    camera:
      'voucher_item_insert__update {partner_id:51,search_text:"A",voucher_row_id:50,is_item_level:false,voucher_type:1,guid:"G"}',
    quantity:
      'voucher_item_insert__update {partner_id:51,search_text:"",voucher_row_id:50,is_item_level:false,voucher_type:1,guid:"G",item_row_id:70,quantity:4}',
    bulk: 'update_POItems_bulk_by_csv {OrderId:"G",ExcelProducts:[{SKU:"A",Quantity:1}],tax_type:2}',
  },
  {
    name: 'purchase indent',
    voucherType: 3,
    field: 'voucher_item_insert__update {search_text:"A",voucher_row_id:50,reference_type:9,voucher_type:3,guid:"G"}',
    camera: 'voucher_item_insert__update {search_text:"A",voucher_row_id:50,reference_type:9,guid:"G"}',
    quantity:
      'voucher_item_insert__update {search_text:"",voucher_row_id:50,reference_type:9,voucher_type:3,guid:"G",item_row_id:70,quantity:4}',
    bulk: 'update_purchase_indent_item_bulk_by_csv {OrderId:"G",ExcelProducts:[{SKU:"A",Quantity:1}]}',
  },
  {
    name: 'stock audit',
    voucherType: 20,
    ...sameOnBoth(
      'voucher_item_insert__update {search_text:"A",voucher_row_id:50,reference_type:9,voucher_type:20,guid:"G",origin_facility_id:52}',
    ),
    quantity:
      'voucher_item_insert__update {search_text:"",voucher_row_id:50,reference_type:9,voucher_type:20,guid:"G",item_row_id:70,quantity:4}',
  },
  { name: 'stock transfer', voucherType: 15 },
];

// `name` and `voucherType` are taken out of the row first, since what remains in `expected` is
// compared as a whole with the requests built.
test.each(types)('the requests of a $name', ({ name: _, voucherType, ...expected }) => {
  const target = { voucherType, header, chosen };
  const lookUps = (grouping: 'box' | 'location') => {
    const [field, camera] = (['field', 'camera'] as const).map((source) =>
      sent(lookUpRequest(target, grouping, source, 'A')),
    );
    // Without this, a type with no look-up would give an object holding two undefined values,
    // which `toEqual` doesn't accept in place of a missing `box` or `location`.
    return field || camera ? { field, camera } : undefined;
  };
  // `toEqual` treats an undefined property like an absent one, so a request that a type lacks
  // matches a key that its row leaves out. A request that appears unexpectedly still fails,
  // because the row has no text for it.
  expect({
    field: sent(scanRequest(target, 'field', 'A')),
    camera: sent(scanRequest(target, 'camera', 'A')),
    quantity: sent(quantityRequest(target, 70, 4)),
    bulk: sent(bulkRequest(target, ['A'])),
    box: lookUps('box'),
    location: lookUps('location'),
  }).toEqual(expected);
});

// From the field, the header's flag decides: with 1 the chosen location is sent, and left out when
// there is none; with 0 `location_id` is 0 even though 80 is chosen. From the camera, the choice
// decides and the header's flag is ignored: no choice gives flag 0 and no id, and location 80
// gives flag 1 and id 80. The patterns end in `}$` to prove that `location_id` comes last or is
// absent.
test.each([
  ['field', 1, undefined, /is_facility_location:1,.*is_single_tax:true}$/],
  ['field', 0, chosen, /is_facility_location:0,.*location_id:0}$/],
  ['camera', 1, undefined, /is_facility_location:0,.*is_single_tax:true}$/],
  ['camera', 0, chosen, /is_facility_location:1,.*location_id:80}$/],
] as const)('the location of a pick from the %s, by location: %d, chosen: %j', (source, flag, choice, expected) => {
  const target = { voucherType: 8, header: { ...header, is_facility_location: flag }, chosen: choice };
  expect(sent(scanRequest(target, source, 'A'))).toMatch(expected);
});

// With no box chosen, `facilitybox_id` and `BoxCode` are undefined and JSON drops them, which is
// why the bulk entries here hold only `SKU` and `Quantity`. The two equal codes must give two
// entries of 1, not one of 2.
test('a pack without a chosen box names none, and equal codes stay separate entries', () => {
  const target = { voucherType: 9, header };
  expect(sent(scanRequest(target, 'field', 'A'))).not.toContain('facilitybox_id');
  expect(sent(bulkRequest(target, ['A', 'A']))).toContain('[{SKU:"A",Quantity:1},{SKU:"A",Quantity:1}]');
});

// Only the reference type differs from the shipment row above, which expects a
// `PackBoxToShipItems` request for reference type 9.
test('a shipment that was not made from a pack has no box to look up', () => {
  const target = { voucherType: 11, header: { ...header, voucher_reference_type: 7 } };
  expect(lookUpRequest(target, 'box', 'camera', 'A')).toBeUndefined();
});
