export { DynamicFields } from './DynamicFields';
export {
  type DynamicForm,
  missedSaleValues,
  optionsOf,
  ticketFieldValues,
  variantValues,
} from './fields';
export { loadDefaultForm, loadForm } from './loadForm';
