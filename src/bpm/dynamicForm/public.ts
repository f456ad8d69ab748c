export { DynamicFields } from './DynamicFields';
export {
  type DynamicForm,
  type LOSFormAttribute,
  missedSaleValues,
  optionsOf,
  ticketFieldValues,
  variantValues,
} from './fields';
export { loadDefaultForm, loadForm } from './loadForm';
