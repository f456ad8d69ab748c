import { randomUUID } from 'node:crypto';
import { EnumTypes } from '../../../src/core/constants/enums';
import { sumOf } from '../../server/amounts';
import { byGuid, byId, paged } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { catalogueOf, findSku } from '../catalogue/products';
import { moveStock, stockOf } from '../catalogue/stock';
import { requireCompany } from '../organisation/company';
import { storeById } from '../organisation/data';
import { type Audit, auditsOf } from './audits';

const noSuchAudit = 'There is no such audit';

export function auditRows(request: BackendRequest) {
  requireCompany(request);
  return auditsOf(request).map(({ guid_id, name, number, created, status }) => ({
    guid_id,
    name,
    number,
    created_date: created,
    voucher_status: EnumTypes.STOCK_AUDIT_STATUS[status],
    status_id: EnumTypes.STOCK_AUDIT_STATUS[status],
  }));
}

export const auditOperations: Operations = {
  InsertUpdateDynamicCycleCount(request) {
    requireCompany(request);
    const store = storeById(request, request.number('facility_row_id'));
    const audits = auditsOf(request);
    const row_id = audits.length + 1;
    audits.unshift({
      row_id,
      guid_id: randomUUID(),
      number: `SA-${1000 + row_id}`,
      name: `All products, ${store.name}`,
      store,
      status: 'Pending',
      created: timeStamp(),
      lines: catalogueOf(request).skus.map((sku) => ({ sku, counted: 0 })),
    });
    return { row_id };
  },

  GetDynamicCycleCountByGuid(request) {
    const { guid_id, row_id, number, store, status } =
      byGuid(auditsOf(request), request.parameter) ?? refuse(noSuchAudit);
    return { guid_id, row_id, number, facility_row_id: store.row_id, status: EnumTypes.STOCK_AUDIT_STATUS[status] };
  },

  bring_dynamic_styles(request) {
    const { lines } = auditByGuid(request);
    const styles = [...new Set(lines.map(({ sku }) => sku.product))];
    return {
      Boxes: styles.map((style) => {
        const own = lines.filter(({ sku }) => sku.product === style);
        return {
          box_id: style.row_id,
          box_code: style.code,
          image_url: style.image,
          total_items: own.length,
          quantity: sumOf(own, ({ counted }) => counted),
        };
      }),
    };
  },

  load_dynamic_style_items(request) {
    const { lines, store, status } = auditByGuid(request, 'guid');
    const styleId = request.number('row_id');
    const rows = lines
      .filter(({ sku }) => !styleId || sku.product.row_id === styleId)
      .map(({ sku, counted }) => ({
        the_sku: sku.code,
        name: sku.name,
        the_ean: sku.ean,
        the_sku_image: sku.image,
        color: sku.colour,
        size: sku.size,
        order_quantity: stockOf(request, store, sku),
        received_quantity: counted,
        short_quantity: stockOf(request, store, sku) - counted,
      }));
    return { ...paged(request, rows), voucher_status: EnumTypes.STOCK_AUDIT_STATUS[status] };
  },

  insert_cycle_count_item(request) {
    const audit = requireAudit(request, byId(auditsOf(request), request.number('voucher_row_id')));
    requireOpen(audit);
    const sku = findSku(request, request.text('search_text')) ?? refuse('There is no such product');
    const line = audit.lines.find((one) => one.sku === sku) ?? refuse(`${sku.code} is not part of this audit`);
    const counted = line.counted + request.number('scanned_quantity');
    if (counted < 0) refuse(`${sku.code} has not been counted yet`);
    line.counted = counted;
    if (audit.status === 'Pending') audit.status = 'ScanInProcess';
    return {};
  },

  mark_cycle_count_as_completed(request) {
    const audit = auditByGuid(request);
    requireOpen(audit);
    audit.status = 'Completed';
    return {};
  },

  update_physical_stock_with_counted_qty(request) {
    const audit = auditByGuid(request);
    if (audit.status !== 'Completed') refuse('Only a completed audit can update the stock');
    for (const { sku, counted } of audit.lines) {
      const short = stockOf(request, audit.store, sku) - counted;
      moveStock(request, short > 0 ? { from: audit.store } : { to: audit.store }, [{ sku, quantity: Math.abs(short) }]);
    }
    audit.status = 'Stock_Updated';
    return {};
  },

  /** The demo sends no mail. */
  send_mail_after_cycle_count(request) {
    if (!isClosed(auditByGuid(request))) refuse('The audit is not completed yet');
    return {};
  },
};

const auditByGuid = (request: BackendRequest, key = 'guid_id') =>
  requireAudit(request, byGuid(auditsOf(request), request.text(key)));

/** Refuses unless the request also names the audit's company and store. */
function requireAudit(request: BackendRequest, audit: Audit | undefined) {
  requireCompany(request);
  return audit?.store.row_id === request.number('facility_row_id') ? audit : refuse(noSuchAudit);
}

const isClosed = ({ status }: Audit) => status === 'Completed' || status === 'Stock_Updated';

function requireOpen(audit: Audit) {
  if (isClosed(audit)) refuse('The audit is already completed');
}
