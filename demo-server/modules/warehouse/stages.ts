/*
 * Reports how far an order has come by adding up the documents made from it. Documents point only
 * to their sources, so followers takes all documents of a type and walks up from each to see
 * whether it reaches the order. One operation returns totals per stage, the other the documents
 * themselves.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { sumOf } from '../../server/amounts';
import type { TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { findDocument, requestedDocument, type WarehouseDocument, warehouseOf } from './data';
import { countedField } from './lineChanges';

const { VOUCHER_TYPE } = EnumTypes;

/**
 * Climbs the sources depth first, for instance from a shipment through its pack and sale order to
 * the purchase order. The seen set is shared by the whole climb, so a source reached twice is
 * searched once and a cycle can't recurse forever.
 */
const descendsFrom = (document: WarehouseDocument, order: WarehouseDocument, seen = new Set([document])): boolean =>
  document.sources.some(
    (source) => source === order || (!seen.has(source) && descendsFrom(source, order, seen.add(source))),
  );

/** The documents of a type that were made from an order, directly or through others. */
const followers = (scope: TenantScope, order: WarehouseDocument, type: number) =>
  warehouseOf(scope)
    .ofType(type)
    .filter((document) => descendsFrom(document, order));

/**
 * Which field of a line counts depends on the document, so quantities of different types may come
 * from different fields.
 */
const quantityOf = (document: WarehouseDocument) => sumOf(document.lines, (line) => line[countedField(document)]);

export const stageOperations: Operations = {
  GetCustomerPOQuantityByOrderId(request) {
    const order = findDocument(request, request.parameter);
    // Adds up all documents of the type, so two shipments of one order both count.
    const quantity = (type: number) => sumOf(followers(request, order, type), quantityOf);
    return {
      Order_quantity: quantity(VOUCHER_TYPE.voucher_sales_order),
      Picked_quantity: quantity(VOUCHER_TYPE.voucher_pick),
      Packed_quantity: quantity(VOUCHER_TYPE.voucher_pack),
      Shipped_quantity: quantity(VOUCHER_TYPE.voucher_shipment),
      Return_quantity: quantity(VOUCHER_TYPE.voucher_rtv),
    };
  },

  bring_customer_po_reference_data: (request) => ({
    data: followers(request, requestedDocument(request, 'voucher_guid'), request.number('reference_type')).map(
      (document) => ({
        reference_voucher_number: document.header.voucher_number,
        voucher_type: document.header.voucher_type,
        voucher_status: document.header.voucher_status,
        created_date: document.createdAt,
        total_quantity: quantityOf(document),
        image_url: document.lines[0]?.sku.image ?? null,
      }),
    ),
  }),
};
