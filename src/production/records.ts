import * as s from '@/core/values/shape';

export const order = s.record({ number: s.text, id: s.number, guid_id: s.text });
export type Order = s.Of<typeof order>;

export const nestedRows = s.list({ row_id: s.number, common_name: s.text, status_message: s.text });

export const orderItem = s.record({ common_name: s.text, id: s.number, process_data: nestedRows });
export type OrderItem = s.Of<typeof orderItem>;

export const routingProcess = s.record({ common_name: s.text, row_id: s.number, sku_data: nestedRows });
export type RoutingProcess = s.Of<typeof routingProcess>;

export const qcProcess = s.record({ code: s.text, name: s.text, id: s.number, guid_id: s.text });
export type QCProcess = s.Of<typeof qcProcess>;
export const qcProcessName = ({ code, name }: QCProcess) => `${code}(${name})`;

/** `value` is the name. Requests take `row_id`; the row's `id` is a guid. */
export const person = s.record({ value: s.text, row_id: s.number });
export type Person = s.Of<typeof person>;

/** A worker or a machine that is mapped to the order. `id` goes back in a text field, so it may well be a guid. */
export const resource = s.record({ common_name: s.text, name: s.text, id: s.unknown });
export type Resource = s.Of<typeof resource>;
