import { createModuleVars, useVars } from '@/core/session/createVars';
import { type DocumentVars, noDocument } from '@/core/session/variables';

type Partner = {
  code: string;
  guid_id: string;
  id: number;
  row_id: number | '';
  name: string;
  PhoneNumber: string;
  sku_name: string;
  tds_rate: number | string;
};

/** The portal and the store that products are ordered from, and the parties that order. */
type B2BVars = DocumentVars & {
  DistributorData: Partner;
  DealerData: Partner;
  /** Filter of the offers list, once it was opened. */
  fromDate?: string;
  toDate?: string;
  payment?: number;
};

const noPartner = (): Partner => ({
  code: '',
  guid_id: '',
  id: 0,
  row_id: '',
  name: '',
  PhoneNumber: '',
  sku_name: '',
  tds_rate: 0,
});

const b2bVars = createModuleVars<B2BVars>(() => ({
  ...noDocument(),
  DistributorData: noPartner(),
  DealerData: noPartner(),
}));

export const { get: GetGlobalB2BVariables, set: SetGlobalB2BVariables } = b2bVars;

/** In a render, use this instead of the getter. */
export const useB2BVariables = <Selected>(select: (fields: B2BVars) => Selected) => useVars(b2bVars, select);
