/*
 * Handles what a customer can redeem at the till: loyalty points, gift vouchers and credit notes.
 * A one-time password takes two requests: sending one marks the phone as waiting, and checking it
 * clears the mark. Looking up a gift voucher sends a password as well, while a credit note lookup
 * doesn't.
 */
import { moduleData, type TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { customersOf } from '../records/customers';
import { ledgerOf } from './orders/data';
import { customerById, loyaltyPointsOf } from './people';

/** No text message is sent, so it is always this one. */
const demoOtp = '123456';

/**
 * Holds the phones that were sent a password and haven't confirmed it yet. Being a set, it keeps a
 * phone once however often a password is requested.
 */
const phonesAwaitingOtp = moduleData(704, () => new Set<string>());

/** Any customer can spend one, once. */
const giftVouchersOf = moduleData(705, () => [
  { row_id: 1, number: 'GIFT250', name: 'Festive gift voucher', amount: 250, isSpent: false },
]);

type GiftVoucher = ReturnType<typeof giftVouchersOf>[number];

/**
 * The caller decides how a voucher is matched. An unknown voucher and a spent one are refused with
 * different messages, and a voucher that is returned can still be used.
 */
export function usableGiftVoucher(scope: TenantScope, matches: (voucher: GiftVoucher) => boolean) {
  const voucher = giftVouchersOf(scope).find(matches) ?? refuse('There is no such gift voucher');
  return voucher.isSpent ? refuse('The gift voucher has been spent') : voucher;
}

/**
 * Returns whether the phone belongs to a customer. Unknown phones aren't put on the waiting list,
 * so no password will pass for them.
 */
function sendOtp(scope: TenantScope, phone: string) {
  const isKnown = customersOf(scope).some((customer) => customer.phone === phone);
  if (isKnown) phonesAwaitingOtp(scope).add(phone);
  return isKnown;
}

export const redemptionOperations: Operations = {
  get_customer_loyalty: (request) => ({
    loyalty_points: loyaltyPointsOf(request).get(customerById(request, request.parameter).id) ?? 0,
  }),
  SendOTPtoRequestNumber: (request) => sendOtp(request, request.text('guid_id')),
  // `delete` returns true only if the phone was waiting, so a password works once per request. The
  // code is compared first, which leaves the phone waiting after a wrong one and allows another
  // try.
  check_otp: (request) => request.text('otp') === demoOtp && phonesAwaitingOtp(request).delete(request.text('Mobile')),

  bring_gift_voucher_by_search_info(request) {
    const voucher = usableGiftVoucher(request, ({ number }) => number === request.text('gv_number').toUpperCase());
    // A voucher is used whole, so it can't exceed the bill; one equal to the bill passes. This
    // comes before the password is sent, so a refused voucher leaves no phone waiting.
    if (voucher.amount > request.number('total_amount')) refuse('The gift voucher is worth more than the bill');
    // Sending the password is part of the condition: the call marks the phone and reports whether
    // a customer has it. The voucher isn't marked as spent here.
    if (!sendOtp(request, request.text('mobile_number'))) refuse('There is no such customer');
    return { row_id: voucher.row_id, gift_voucher_amount: voucher.amount, gift_voucher_name: voucher.name };
  },
  bring_credit_note_amount(request) {
    const note = ledgerOf(request).usableCreditNote(request.number('customerid'), request.text('credit_note_number'));
    const pending = request.number('pendingamount');
    if (pending <= 0) refuse('Nothing is left to pay');
    // A credit note can be used in part: a balance of 500 against 300 pending offers 300, and a
    // balance of 200 offers 200.
    return { row_id: note.row_id, credit_note_amount: Math.min(note.balance, pending) };
  },
};
