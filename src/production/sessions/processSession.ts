import { post } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { type APICallResult, isSuccess, mapResult, success } from '@/core/backend/result';
import * as s from '@/core/values/shape';
import { productionOrderType } from '../orderContext';
import type { Person } from '../records';
import type { ProOrderData } from '../variables';
import { type MaterialList, type Quantities, type Style, style, styleData } from './variants';

const processState = s.record({ status_id: s.number, session_id: s.number });
type ProcessState = s.Of<typeof processState>;

type RoutingSession = ProcessState & { styles: Style[] };

type Context = Pick<ProOrderData, 'proOrderGuid' | 'proRoutingProcessCode' | 'proRoutingProcessId'>;

/** The state and the materials of the current process; null when the order has no such process. */
export async function loadSession(context: Context): Promise<APICallResult<RoutingSession | null>> {
  const found = await post(
    'bring_prdtn_routing_items_by_routing_guid',
    {
      voucher_type: productionOrderType,
      search_text: context.proRoutingProcessCode,
      guid: context.proOrderGuid,
      page_number: 1,
      page_limit: 1,
    },
    listUnder('processes', processState),
  );
  if (!isSuccess(found)) return found;
  const [state] = found.Response;
  if (!state) return success(null);
  const loaded = await post(
    'bring_pro_rout_process_session',
    { voucher_type: productionOrderType, row_id: context.proRoutingProcessId, guid_id: context.proOrderGuid },
    listUnder('style_data', style),
  );
  return mapResult(loaded, (styles) => ({ ...state, styles }));
}

/** What the operator has entered; an untouched field is missing. */
export type Entries = {
  person?: Person;
  date?: Date;
  comments?: string;
  batch?: string;
  reference?: string;
  quantity?: string;
  completed?: string;
  materials?: Quantities;
};

export type Field = { name: Exclude<keyof Entries, 'materials'>; label: string };

type SessionForm = {
  kind: 'start' | 'end';
  fields: Field[];
  lists: MaterialList[];
  /** The part of the body that is the form's own. */
  body: (entries: Entries, state: ProcessState) => object;
};

const startForm: SessionForm = {
  kind: 'start',
  fields: [
    { name: 'quantity', label: 'Session qty' },
    { name: 'date', label: 'Start Date' },
    { name: 'reference', label: 'R Ref No' },
    { name: 'batch', label: 'Batch code' },
    { name: 'comments', label: 'Comments' },
    { name: 'person', label: 'Assigned To' },
  ],
  lists: ['rawIn'],
  body: ({ person, date, comments = '', batch = '', reference = '', quantity = 0 }) => ({
    is_started: true,
    session_start_by_id: person?.row_id ?? 0,
    start_date: date?.toISOString() ?? '',
    notes: comments,
    bundle_no_in: batch,
    reference_no: reference,
    target_session_qty: quantity,
  }),
};

const endForm: SessionForm = {
  kind: 'end',
  fields: [
    { name: 'quantity', label: 'Session qty' },
    { name: 'completed', label: 'Session complete qty' },
    { name: 'date', label: 'End Date' },
    { name: 'batch', label: 'Batch code' },
    { name: 'comments', label: 'Comments' },
    { name: 'person', label: 'Checked by' },
  ],
  lists: ['rawIn', 'rawOut'],
  body: ({ person, date, comments = '', batch = '', completed = 0 }, { session_id }) => ({
    session_id,
    is_ended: true,
    session_end_by_id: person?.row_id ?? 0,
    end_date: date?.toISOString() ?? '',
    end_notes: comments,
    bundle_no_out: batch,
    completed_session_qty: completed,
  }),
};

/** Undefined where the process's status allows no session. */
export function formOf({ status_id, session_id }: ProcessState) {
  if (status_id === 0 || (status_id > 1 && session_id === 0)) return startForm;
  return status_id > 1 && session_id > 0 ? endForm : undefined;
}

/** Undefined where there is nothing to submit: no form, or no style data. */
export function processSessionBody(context: Context, session: RoutingSession, entries: Entries) {
  const form = formOf(session);
  if (!form || session.styles.length === 0) return undefined;
  return {
    style_data: styleData(session.styles, entries.materials ?? {}, form.lists),
    // 1 for an end too.
    session_type: 1,
    voucher_type: productionOrderType,
    guid_id: context.proOrderGuid,
    row_id: context.proRoutingProcessId,
    ...form.body(entries, session),
  };
}
