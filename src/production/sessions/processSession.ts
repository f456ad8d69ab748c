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

/** Each field as it is sent, in the order of the body. */
const sentValues = (entries: Entries) => ({
  person: entries.person?.row_id ?? 0,
  date: entries.date?.toISOString() ?? '',
  comments: entries.comments ?? '',
  batch: entries.batch ?? '',
  reference: entries.reference ?? '',
  quantity: entries.quantity ?? 0,
  completed: entries.completed ?? 0,
});

export type Field = { name: keyof ReturnType<typeof sentValues>; label: string; sentAs?: string };

type SessionForm = {
  kind: 'start' | 'end';
  fields: Field[];
  lists: MaterialList[];
  marker: (state: ProcessState) => object;
};

const startForm: SessionForm = {
  kind: 'start',
  fields: [
    { name: 'quantity', label: 'Session qty', sentAs: 'target_session_qty' },
    { name: 'date', label: 'Start Date', sentAs: 'start_date' },
    { name: 'reference', label: 'R Ref No', sentAs: 'reference_no' },
    { name: 'batch', label: 'Batch code', sentAs: 'bundle_no_in' },
    { name: 'comments', label: 'Comments', sentAs: 'notes' },
    { name: 'person', label: 'Assigned To', sentAs: 'session_start_by_id' },
  ],
  lists: ['rawIn'],
  marker: () => ({ is_started: true }),
};

const endForm: SessionForm = {
  kind: 'end',
  fields: [
    { name: 'quantity', label: 'Session qty' },
    { name: 'completed', label: 'Session complete qty', sentAs: 'completed_session_qty' },
    { name: 'date', label: 'End Date', sentAs: 'end_date' },
    { name: 'batch', label: 'Batch code', sentAs: 'bundle_no_out' },
    { name: 'comments', label: 'Comments', sentAs: 'end_notes' },
    { name: 'person', label: 'Checked by', sentAs: 'session_end_by_id' },
  ],
  lists: ['rawIn', 'rawOut'],
  marker: ({ session_id }) => ({ session_id, is_ended: true }),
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
  const values = Object.entries(sentValues(entries)).flatMap(([name, value]) => {
    const sentAs = form.fields.find((field) => field.name === name)?.sentAs;
    return sentAs ? [[sentAs, value] as const] : [];
  });
  return {
    style_data: styleData(session.styles, entries.materials ?? {}, form.lists),
    // 1 for an end too.
    session_type: 1,
    voucher_type: productionOrderType,
    guid_id: context.proOrderGuid,
    row_id: context.proRoutingProcessId,
    ...form.marker(session),
    ...Object.fromEntries(values),
  };
}
