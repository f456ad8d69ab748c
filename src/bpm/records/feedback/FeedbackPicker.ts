import { get, post } from '@/core/backend/requests';
import { dropdown, listUnder } from '@/core/backend/responses';
import { DataConstants } from '@/core/constants/lists';
import { pickerLists } from '@/core/lists/PickerListScreen';
import { byName, dropdownSource, fixedSource, idAndName, wholeSource } from '@/core/lists/pickerSources';
import * as s from '@/core/values/shape';
import type { RecordScreens } from '../screens';
import { categories, colours, fits, lossReasons, patterns, priceTypes } from './garments';

type Params = RecordScreens['BPMAdminFeedbackCommonList'];

const readNamed = dropdown(idAndName);

const numbered = (names: readonly string[] = []) =>
  fixedSource(
    names.map((name, index) => ({ id: index + 1, name })),
    byName,
  );

const backendByTitle = {
  'Ticket Project': dropdownSource('get_dropdown_department'),
  'Issue related to': ({ ticketProjectId = 0 }: Params) =>
    wholeSource(() => post('predefined_ticket_groups_by_department', { row_id: ticketProjectId }, readNamed), byName),
  'Ticket Type': dropdownSource('get_dropdown_ticket_type'),
  'Ticket Priority': dropdownSource('get_dropdown_ticket_priority'),
  'Ticket Category': dropdownSource('get_dropdown_ticket_categories'),
  'Ticket Assign To': wholeSource(
    () => get('get_available_users', '', listUnder('list', { row_id: s.number, value: s.text })),
    { id: 'row_id', label: 'value' },
  ),
  'Ticket Notify To': dropdownSource('get_dropdown_user'),
  'Ticket Escalation Matrix': dropdownSource('get_dropdown_ticket_escalation_matrix'),
  'Ticket Facility': dropdownSource('get_dropdown_facility'),
};

const recipientKinds = numbered(['User', 'User group']);

const fixedByTitle = {
  'Ticket Status': fixedSource(
    DataConstants.TicketStatusData.filter(({ name }) => name !== 'All'),
    byName,
  ),
  'Ticket Assign Type': recipientKinds,
  'Ticket Notify Type': recipientKinds,
};

const categoryOf = ({ category }: Params) => categories.find(({ name }) => name === category);

const fixedByFlag = {
  LOSCategory: numbered(categories.map(({ name }) => name)),
  LOSPattern: numbered(patterns),
  LOSFit: numbered(fits),
  LOSColour: numbered(colours),
  LOSPriceType: numbered(priceTypes),
  LOSSizeType: (params: Params) => numbered(categoryOf(params)?.sizes),
  LOSLossDueTo: numbered(lossReasons),
  LOSType: (params: Params) => numbered(categoryOf(params)?.types),
};

/** Where both the title and the flag name a source, a backend list wins, and then the flag's. */
export function keysOf({ pageTitle = '', flag = '', fromPage }: Omit<Params, 'callbackmethod'>) {
  const isByFlag = Object.hasOwn(fixedByFlag, flag) && !Object.hasOwn(backendByTitle, pageTitle);
  return { source: isByFlag ? flag : pageTitle, callback: fromPage ? flag : pageTitle };
}

export const FeedbackPicker = pickerLists({
  BPMAdminFeedbackCommonList: {
    keyedBy: keysOf,
    coversRefresh: true,
    sources: { ...backendByTitle, ...fixedByTitle, ...fixedByFlag },
  },
});
