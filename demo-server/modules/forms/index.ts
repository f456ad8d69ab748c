import type { DemoModule } from '../../server/module';
import type { Operations } from '../../server/request';
import { findForm, missedSaleForm } from './data';

const formOperations: Operations = {
  get_default_form_los_id: () => ({ row_id: missedSaleForm.id }),
  /** A ticket group without a form has the id 0, and no fields. */
  get_los_dynamic_form_data_by_id: (request) => findForm(Number(request.parameter))?.fields ?? [],
};

export const dynamicForms: DemoModule = { operations: [formOperations] };
