import type { Choice } from '@/core/values/choice';

export type CheckOutFlag = 'Distributor' | 'Retailer' | 'To Facility' | 'Mode of Delivery' | 'Bill To';

const toDistributor = { id: 1, name: 'Distributor' } as const;
const toRetailer = { id: 2, name: 'Retailer' } as const;
export const billToParties = [toDistributor, toRetailer];

/** What the user has chosen, by the flag of its list. */
export type Choices = { [Flag in CheckOutFlag]?: Choice };

export const openingChoices: Choices = { 'Bill To': toDistributor };

/** The partner that receives the goods, and whose facilities are offered. */
export const consigneeId = (choices: Choices) => choices.Retailer?.id || choices.Distributor?.id || 0;

const billedFlag = (billTo: Choice | undefined) => (billTo?.id === toRetailer.id ? toRetailer : toDistributor).name;

export const billedPartner = (choices: Choices) => choices[billedFlag(choices['Bill To'])];

/** Why a row can't be chosen yet. */
export const objectionTo = (choices: Choices, flag: CheckOutFlag, row: Choice) =>
  flag === 'Bill To' && !choices[billedFlag(row)] ? `Please, Select ${billedFlag(row)}` : undefined;

/** A facility belongs to its partner, so another consignee clears it. */
export function withChoice(choices: Choices, flag: CheckOutFlag, row: Choice): Choices {
  const next = { ...choices, [flag]: row };
  return consigneeId(next) === consigneeId(choices) ? next : { ...next, 'To Facility': undefined };
}
