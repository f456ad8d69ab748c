import { currentUser } from '@/core/session/session';
import { times } from '@/core/values/money';
import type { ReturnCartLine } from '../lines';
import type { POSOrderDetail } from '../orders/records';
import { GetGlobalPOSVariables } from '../variables';
import { linesOf, paidOf, type TenderKind, type Tenders, totalOf } from './tenders';

/** Who records a sale, and where. */
export function currentTill() {
  const { POSStoreData, POSTerminalData } = GetGlobalPOSVariables();
  return {
    user_row_id: currentUser().UserId,
    facility_row_id: POSStoreData.row_id,
    terminal_row_id: POSTerminalData.row_id,
  };
}

type Till = ReturnType<typeof currentTill>;

const orderStatuses = { order: 1, holdBill: 2 };

export type Sale = { kind: keyof typeof orderStatuses; customerId: number; total: number; tenders: Tenders };

export type POSOrder = ReturnType<typeof orderBody>;

export function orderBody({ kind, customerId, total, tenders }: Sale, till: Till) {
  // Each kind has a list and a total of its own below.
  const { wallet, card, creditNote } = {
    wallet: linesOf(tenders, 'wallet'),
    card: linesOf(tenders, 'card'),
    creditNote: linesOf(tenders, 'creditNote'),
  } satisfies Record<TenderKind, unknown>;
  const { voucher } = tenders;
  return {
    customerid: customerId,
    // The chosen sales person is on the cart's lines.
    sales_person_id: till.user_row_id,
    ...till,
    // The backend takes the lines from the customer's cart.
    order_items: [],
    pos_orderremarks: '',
    pos_order_status_id: orderStatuses[kind],
    pos_order_type: 1,
    wallet_info: wallet.map(({ issuer, number, amount }) => ({
      wallet_provider: issuer.name,
      wallet_id: issuer.id,
      mobile_number: number,
      wallet_amount: amount,
    })),
    card_payments_info: card.map(({ cardType, issuer, number, amount }) => ({
      card_type: cardType.name,
      card_type_id: cardType.id,
      bank_name: issuer.name,
      bank_id: issuer.id,
      card_number: number,
      amount_paid: amount,
    })),
    credit_notes_info: creditNote.map(({ number, noteId, amount }) => ({
      CreditNoteNumber: number,
      Id: noteId,
      CreditNoteAmount: amount,
    })),
    gift_vouchers_info: (voucher ? [voucher] : []).map(({ row_id, gift_voucher_amount, gift_voucher_name }) => ({
      row_id,
      gift_voucher_amount,
      gift_voucher_name,
    })),
    total_wallet_amount: totalOf(wallet),
    total_card_amount: totalOf(card),
    total_creditnote_amount: totalOf(creditNote),
    total_gift_vouchers_amount: voucher?.gift_voucher_amount ?? 0,
    cash_amount: tenders.cash,
    total_amount_paid: paidOf(tenders),
    total_amount_to_be_paid: total,
    gst_number: '',
    from_app: true,
  };
}

export type Refund = { order?: POSOrderDetail; lines: readonly ReturnCartLine[]; mode: number };

export type POSReturn = ReturnType<typeof returnBody>;

export function returnBody({ order, lines, mode }: Refund, till: Till) {
  return {
    pos_orderremarks: '',
    order_items: lines.map(({ item_id, id, cartQuantity, effective_selling_price, taxbreakup: tax }) => ({
      item_id,
      id,
      order_quantity: cartQuantity,
      effective_selling_price,
      item_subtotal: times(effective_selling_price, cartQuantity),
      // As on the order: not scaled to the returned quantity.
      taxbreakup: {
        taxable_price: tax.taxable_price,
        cgst_amount: tax.cgst_amount,
        cgst_percentage: tax.cgst_percentage,
        sgst_amount: tax.sgst_amount,
        sgst_percentage: tax.sgst_percentage,
      },
    })),
    customerid: order?.customerid,
    pos_order_row_id: order?.pos_order_row_id,
    pos_order_type: 1,
    pos_order_status_id: 1,
    mode_of_return: mode,
    ...till,
  };
}
