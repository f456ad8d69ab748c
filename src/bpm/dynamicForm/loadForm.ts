/*
 * Loads a form by its id, or finds the default form's id first and then loads that form. Failures
 * come back as results, not as exceptions of its own.
 */
import { get } from '@/core/backend/requests';
import { bareList, envelope } from '@/core/backend/responses';
import { type APICallResult, isSuccess, mapResult, success } from '@/core/backend/result';
import * as s from '@/core/values/shape';
import { tell } from '@/platform/feedback';
import { type DynamicForm, formAttribute } from './fields';

export async function loadForm(id: number): Promise<APICallResult<DynamicForm>> {
  // The response is a bare list of fields, so the id is added from the argument.
  const result = await get('get_los_dynamic_form_data_by_id', id, bareList(formAttribute));
  return mapResult(result, (fields) => ({ id, fields }));
}

/** The form of missed sales. Where the tenant has none, it tells the user and succeeds with null. */
export async function loadDefaultForm(): Promise<APICallResult<DynamicForm | null>> {
  const found = await get('get_default_form_los_id', '', envelope({ row_id: s.number }));
  if (isSuccess(found) && found.Response.row_id === 0) {
    tell('No default los form');
    return success(null);
  }
  // If the id couldn't be fetched, the second request is skipped and the first failure is passed
  // on.
  const form = isSuccess(found) ? await loadForm(found.Response.row_id) : found;
  // A failure of either request gets the same message, while its other fields stay.
  return isSuccess(form) ? form : { ...form, StatusMessage: 'Something went wrong !!' };
}
