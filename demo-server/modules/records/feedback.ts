/*
 * Keeps the customer feedback register, with 33 seeded records made 9 hours apart, and adds those
 * that come in by request. The list shows what the register holds, newest first.
 */
import { voucherList } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { customersOf } from './customers';
import { addTo, seedRegister } from './register';

const remarks = ['Friendly staff', 'Long wait at the cash desk', 'Found everything', 'Trial rooms were full'];

export const feedbackOf = moduleData(303, (random, scope) =>
  seedRegister(random, 33, 9, () => {
    // The contact details are copied, not linked, because feedback that comes in by request
    // carries only typed text and no customer id.
    const { name, email, phone } = random.pick(customersOf(scope));
    return { name, email, phone, rate: random.between(1, 5), comments: random.pick(remarks) };
  }),
);

function insert(request: BackendRequest) {
  const rate = request.number('feedback_rate');
  // Both ends are allowed, so 1 and 5 pass while 0 and 6 are refused before anything is added.
  if (rate < 1 || rate > 5) refuse('The rating must be between 1 and 5');
  return addTo(feedbackOf(request), {
    name: request.text('customer_name') || refuse('The customer name is missing'),
    email: request.text('email_id'),
    phone: request.text('mobile_number'),
    rate,
    comments: request.text('the_comments'),
  });
}

export const feedbackOperations: Operations = { quick_feedback_insert: insert };

/**
 * Feedback has no code of its own: the customer's name fills the `code` column and the email the
 * `name` column.
 */
export const feedbackList = voucherList(
  (request) =>
    feedbackOf(request).map(({ guid_id, name, email, created_date, status_id }) => ({
      guid_id,
      code: name,
      name: email,
      created_date,
      status_id,
    })),
  ({ code, name }) => [code, name],
);
