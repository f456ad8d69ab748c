const numbered = (firstId: number, ...names: string[]) =>
  names.map((name, index) => ({ id: firstId + index, row_id: firstId + index, name }));

export const marginType = 105;

/** Distributors see these as their offers. */
export const margins = numbered(31, 'Standard trade 30%', 'Key account 35%', 'End of season 45%').map((margin) => ({
  ...margin,
  code: `MRG-0${margin.id}`,
}));

export const batches = numbered(41, 'Spring lot 1', 'Spring lot 2', 'Festive lot 1');

export const transactionTypes = numbered(51, 'Local', 'Interstate', 'Import');

export const chargeRules = numbered(61, 'By weight', 'By box', 'Flat rate');

/** A transporter delivers to the pincodes that match its pattern. */
export const transporters = [
  { id: 71, name: 'Falcon Freight', serves: /^\d{6}$/ },
  { id: 72, name: 'Southline Couriers', serves: /^[56]\d{5}$/ },
];
