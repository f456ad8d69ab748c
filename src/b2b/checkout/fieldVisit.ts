import { createModuleVars } from '@/core/session/createVars';

/** The sales person's visit in progress, which the orders raised in it name. */
type FieldSalesVars = {
  FieldSalesDistributorData: object;
  FieldSalesDealerData: object;
  CurrentVisitId: number;
  CurrentVisitGuid: string;
};

export const { get: GetGlobalFieldSalesVariables, set: SetGlobalFieldSalesVariables } =
  createModuleVars<FieldSalesVars>(() => ({
    FieldSalesDistributorData: {},
    FieldSalesDealerData: {},
    CurrentVisitId: 0,
    CurrentVisitGuid: '',
  }));
