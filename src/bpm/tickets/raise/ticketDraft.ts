import { type DynamicForm, ticketFieldValues } from '@/bpm/dynamicForm/public';
import { EnumTypes } from '@/core/constants/enums';
import type { UserData } from '@/core/session/user';
import type { Choice } from '@/core/values/choice';
import { firstNotes, type MaterialDraft } from '../materials/materialDraft';
import type { PickedRows } from '../pickers';

export type GroupRow = PickedRows['Issue related to'];

/** What the ticket form holds, apart from its photos. */
export type TicketDraft = {
  store?: PickedRows['Hierarchy Facility'];
  group?: GroupRow;
  subCategory?: Choice;
  type?: PickedRows['Ticket Type'];
  /** The group's form with the user's entries. */
  form?: DynamicForm;
  priority?: Choice;
  affectsCustomer: boolean;
  title: string;
  description: string;
  items: MaterialDraft[];
};

export const blankTicket: TicketDraft = { affectsCustomer: false, title: '', description: '', items: [] };

export const isStationery = ({ group }: TicketDraft) => group?.is_active === true;

/** Another group drops what belonged to the previous one. */
export const withGroup = (draft: TicketDraft, group: GroupRow): TicketDraft =>
  group.row_id === draft.group?.row_id
    ? draft
    : { ...draft, group, subCategory: undefined, type: undefined, form: undefined };

/** So does another sub category: each has its own types. */
export const withSubCategory = (draft: TicketDraft, subCategory: Choice): TicketDraft =>
  subCategory.id === draft.subCategory?.id ? draft : { ...draft, subCategory, type: undefined };

/** Which mandatory fields are still empty. */
export const missingIn = ({ store, group, title }: TicketDraft, needsStore: boolean) => ({
  store: needsStore && !store?.guid_id,
  group: !group?.email,
  title: !title.trim(),
});

/** A line of a stationery request. The backend reads the unit, the name and the code under two keys each. */
const sentItem = ({ sku, required, unit }: MaterialDraft, user: UserData) => ({
  notes: firstNotes(user),
  required_quantity: required,
  sku_row_id: sku.row_id,
  status_id: EnumTypes.MAINTENANCE_RAW_STATUS.Approved,
  the_sku: sku.email,
  the_sku_name: sku.name,
  uom: unit.name,
  uom_id: unit.id,
  uom_row_id: unit.id,
  description: sku.name,
  category: sku.email,
});

/** The body of `crm_ticket_insert`. Without a store in the draft, the ticket goes to the user's own. */
export const ticketRaiseRequest = (draft: TicketDraft, user: UserData) => ({
  tkt_items: isStationery(draft) ? draft.items.map((item) => sentItem(item, user)) : [],
  ticket_subject: draft.title,
  predefined_ticketgroup_guid: draft.group?.email,
  ticket_type_row_id: draft.type?.row_id ?? 0,
  ticket_priority_row_id: draft.priority?.id ?? 0,
  is_effects_customer: draft.affectsCustomer,
  ticket_description: draft.description,
  support_type: 1,
  from_app: true,
  facility_guid: draft.store?.guid_id || user.StoreGuid,
  is_raised_to_store: Boolean(draft.store?.guid_id),
  dynamic_form_fields: ticketFieldValues(draft.form?.fields ?? []),
  crm_sub_category_row_id: draft.subCategory?.id ?? 0,
});
