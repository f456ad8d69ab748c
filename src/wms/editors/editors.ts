/*
 * Describes the document editors as data: for each screen a title, a document kind, tabs made of
 * cards, and where its starting values or its save differ. The fields come from `./fields`, and
 * the helpers at the top build the card groups that several editors share. Cards and fields are
 * shared by reference, so changing one in place would change it in other editors too. A variation
 * is made by spreading a field into a new object, as `labelled` does.
 */
import type { DocumentKind } from '@/core/constants/documentTable';
import * as f from './fields';
import type { Section } from './fieldTypes';
import type { BodyKey, Form } from './form';
import type { EditorScreens } from './screens';

export type Editor = {
  title: string;
  /**
   * Selects the list behind "Create Using": `sourceNames` looks it up in CREATE_USING by this
   * kind, and a kind without an entry there shows "Direct" whatever the source type is.
   */
  kind: DocumentKind;
  /** By tab label, in the order of the tabs. */
  pages: Record<string, readonly Section[]>;
  /** Keys without a field, which go back as they were loaded. */
  hidden?: readonly BodyKey[];
  /** Where a new document differs from `newDocument`. */
  initial?: Form;
  /** Floor work (GRN, pick, pack, putaway) words its toasts differently. */
  work?: boolean;
  /** Sends `multiple_orders` after the other keys. */
  referencesLast?: boolean;
  /** A save continues on the scan screen. */
  scansAfterSave?: boolean;
};

const { SHIPPING, PAYMENT, ADDITIONAL } = f;

/**
 * The arguments become the cards of the first tab, in the order given. The order of the object's
 * keys is the order of the tabs, so PRIMARY has to stay first. Editors with fewer tabs spell out
 * `pages` themselves, and the STO editor puts the payment cards into its ADDITIONAL tab.
 */
const tradePages = (...PRIMARY: Section[]) => ({ PRIMARY, SHIPPING, PAYMENT, ADDITIONAL });
/**
 * Uses `partner`, which resets the secondary partner, both facilities and the margin rule when
 * another partner is picked. The floor work editors use `workPartner` instead, which resets
 * nothing.
 */
const parties = [f.status, f.partner, f.secondaryPartner, f.source];
/**
 * The name is both the label of the number field and the start of the expiry label: "STO" gives
 * "STO" and "STO Expiry Date". The purchase order lists these fields itself because its two texts
 * differ ("Purchase_Order" and "Purchase Order").
 */
const identity = (name: string) => [f.number(name), f.references, f.expiry(name), f.expectedDelivery];
/**
 * Has a voucher date in place of the expected delivery date. The voucher date has no key in
 * `newDocument`, so it isn't saved. The purchase invoice appends the delivery date itself.
 */
const noteIdentity = (name: string) => [f.number(name), f.voucherDate, f.references, f.expiry(name)];
const noteParties = [f.labelled('Partner Name', f.partner), f.secondaryPartner, f.transactionFor, f.source];
/**
 * Only the label differs from `partner`. The picker, the keys and the resets are copied along, so
 * another vendor also clears the facilities that were chosen.
 */
const vendor = f.labelled('Vendor Name', f.partner);
/**
 * "Facility" is the origin without the organisation or partner radio, which only the fields in
 * `f.facilities` carry. That is why the editors with this card list `ownerKeys` as hidden.
 */
const outboundParties = [f.status, f.workPartner, f.secondaryPartner, f.labelled('Facility', f.origin), f.source];

/**
 * Starting values for floor work, where `newDocument` has 0 for the secondary partner and empty
 * strings for the two texts. Spread it first when adding to it, so that an editor's own values
 * win.
 */
const workValues: Form = { secondery_partner_id: null, terms_condition: null, tracking_instructions: null };
/**
 * Replaces the 0 of `newDocument`. The tax field finds the name of id 1 in its options, so an
 * editor needs no `pickedTax` beside it to show one.
 */
const taxInclusive: Form = { price_tax_type: 1 };

/**
 * The type annotation matters in these lists: without it they would be plain string arrays, which
 * `hidden` doesn't accept. It also makes a misspelt key fail to compile.
 */
const ownerKeys: BodyKey[] = ['fromdeliverytype', 'todeliverytype'];
/**
 * The keys behind the two amount fields of `f.charges`, each amount with its type. Editors that
 * show that section must not list them as hidden.
 */
const chargeKeys: BodyKey[] = ['additional_discounts', 'additional_charges', 'additional_charges_by', 'discountsby'];
const marginKeys: BodyKey[] = ['product_margin_id', 'facility_margin_id'];

/**
 * The record type demands an entry for every screen in `EditorScreens`, so a new screen doesn't
 * compile until it is described here. When a field is added to a page, take its key out of
 * `hidden`; when one is removed, consider adding it there. The putaway editor sets `needsPartner`
 * to false because it has no partner field: with the partner id at 0, its "Facility" row would
 * otherwise answer each press with "Select partner!!".
 */
export const editors: Record<keyof EditorScreens, Editor> = {
  WMSSOConfig: {
    title: 'SO Config',
    kind: 'voucher_sales_order',
    pages: tradePages(
      parties,
      f.facilities,
      identity('Sale Order'),
      [...f.product, f.brand, ...f.margins(), f.tax],
      [...f.charges, f.netRate, f.inventoryCheck],
      f.texts(),
    ),
    scansAfterSave: true,
  },
  WMSGRNConfig: {
    title: 'GRN Config',
    kind: 'voucher_GRN',
    pages: {
      PRIMARY: [
        [f.status, f.workPartner, f.secondaryPartner, f.source],
        [f.labelled('From Facility', f.origin), f.labelled('GRN Facility', f.destination)],
        [f.number('GRN'), f.references, f.externalReferences, f.allowExcess, f.batch, ...f.workDates],
        [...f.product, ...f.people, f.isBox, f.grnType],
        f.texts(),
      ],
      SHIPPING,
      ADDITIONAL,
    },
    hidden: [...ownerKeys, ...marginKeys, ...chargeKeys, 'partner_group_margin_id', 'Logistics_Partner_id'],
    initial: {
      ...workValues,
      shipping_instructions: null,
      shipping_label: null,
      additional_charges_by: 0,
      discountsby: 0,
    },
    work: true,
  },
  WMSPICKConfig: {
    title: 'Pick Config',
    kind: 'voucher_pick',
    pages: {
      PRIMARY: [
        outboundParties,
        [f.number('PICK'), f.references, ...f.workDates],
        [f.itemPickFrom, ...f.product, ...f.people],
        f.texts('Notes'),
      ],
    },
    hidden: [
      ...ownerKeys,
      ...marginKeys,
      'voucher_external_reference2',
      'primary_destination_warehouse_id',
      'Logistics_Partner_id',
    ],
    initial: workValues,
    work: true,
    referencesLast: true,
  },
  WMSPackConfig: {
    title: 'Pack Config',
    kind: 'voucher_pack',
    pages: {
      PRIMARY: [
        outboundParties,
        [f.number('PACK'), f.references, ...f.workDates],
        [...f.product, ...f.people],
        f.texts('Notes'),
      ],
    },
    hidden: [...ownerKeys, 'primary_destination_warehouse_id'],
    initial: { ...workValues, primary_destination_warehouse_id: null },
    work: true,
    referencesLast: true,
  },
  WMSPUTAWAYConfig: {
    title: 'Putaway Config',
    kind: 'voucher_putaway',
    pages: {
      PRIMARY: [
        [f.status, { ...f.origin, label: 'Facility', needsPartner: false }, f.source],
        [f.number('Putaway'), f.references, ...f.workDates, ...f.people],
        f.texts('Notes'),
      ],
    },
    hidden: [...ownerKeys, 'primary_destination_warehouse_id', 'primary_partner_id', 'secondery_partner_id'],
    initial: workValues,
    work: true,
  },
  WMSSHIPConfig: {
    title: 'Shipment Config',
    kind: 'voucher_shipment',
    pages: tradePages(
      parties,
      [...f.facilities, f.labelled('Logistics Partner', f.transporter)],
      identity('Shipment'),
      [f.heading('SHIP'), f.lrNumber, f.awbNumber, ...f.shipmentCharges, f.labelled('Ship Box', f.isBox)],
      f.texts(),
    ),
    hidden: [
      ...chargeKeys,
      ...marginKeys,
      'partner_group_margin_id',
      'sku_batch_margin_id',
      'margin_id',
      'margin_set_for',
      'net_rate',
      'is_inventory_check',
      'brand_id',
      'price_tax_type',
      'is_single_tax',
      'productType',
      'shipping_charges',
    ],
  },
  WMSSTOConfig: {
    title: 'STO Config',
    kind: 'voucher_sto',
    pages: {
      PRIMARY: [
        [f.status, f.partner, f.source],
        f.facilities,
        identity('STO'),
        [...f.product, f.season, ...f.margins(), f.tax],
        [f.inventoryCheck, f.ignoreSellableReduction, f.stoType],
        f.texts(),
      ],
      SHIPPING,
      ADDITIONAL: [...PAYMENT, ...ADDITIONAL],
    },
    hidden: [...chargeKeys, 'secondery_partner_id'],
    initial: { secondery_partner_id: null },
  },
  WMSPOConfig: {
    title: 'PO Config',
    kind: 'voucher_purchase_order',
    pages: tradePages(
      [f.status, vendor, f.source],
      [...f.facilities, f.raisePoFrom],
      [
        f.number('Purchase_Order'),
        f.references,
        f.raisePoBy,
        ...f.excess,
        f.expiry('Purchase Order'),
        f.expectedDelivery,
      ],
      [f.taxes, ...f.charges, f.cashDiscount],
      f.texts('Customer Notes'),
    ),
    hidden: ['secondery_partner_id'],
    initial: taxInclusive,
  },
  WMSRTVConfig: {
    title: 'RTV Config',
    kind: 'voucher_rtv',
    pages: tradePages(parties, f.facilities, identity('RTV'), [...f.product, f.taxes, ...f.charges], f.texts()),
    initial: { ...taxInclusive, pickedTax: 'Tax Inclusive for all Items' },
  },
  WMSCIRConfig: {
    title: 'CIR Config',
    kind: 'voucher_cir',
    pages: tradePages(
      parties,
      f.facilities,
      identity('CIR'),
      [...f.product, ...f.charges],
      [...f.margins(), f.tax, f.netRate],
      f.texts(),
    ),
    hidden: ['is_inventory_check'],
    initial: taxInclusive,
  },
  WMSPIConfig: {
    title: 'Purchase Invoice Config',
    kind: 'voucher_purchase_invoice',
    pages: tradePages(
      [f.status, f.transactionType('proposed_transaction_type'), f.ledger],
      [vendor, f.transactionFor, f.source],
      f.facilities,
      [...noteIdentity('Purchase Invoice'), f.expectedDelivery],
      [f.taxes, ...f.charges, f.cashDiscount],
      f.texts(),
      [f.narration],
    ),
    hidden: ['secondery_partner_id'],
    initial: taxInclusive,
  },
  WMSCreditNoteConfig: {
    title: 'Credit Note Config',
    kind: 'voucher_credit_note',
    pages: tradePages(
      [f.status, f.transactionType('noteTransactionType'), f.labelled('Sales Ledger', f.ledger)],
      noteParties,
      f.facilities,
      noteIdentity('Credit Note'),
      [...f.product, ...f.margins(f.pleaseSelect), f.tax],
      f.texts(),
      [f.narration],
    ),
    initial: taxInclusive,
  },
  WMSDebitNoteConfig: {
    title: 'Debit Note Config',
    kind: 'voucher_debit_note',
    pages: {
      PRIMARY: [
        [f.status, f.transactionType('noteTransactionType'), f.ledger],
        noteParties,
        f.facilities,
        noteIdentity('Debit Note'),
        [...f.product, f.taxes],
        f.texts(),
        [f.narration],
      ],
      PAYMENT,
      ADDITIONAL,
    },
    initial: taxInclusive,
  },
};
