/*
 * Joins the appointment, customer, feedback and missed sale registers into one demo module. Their
 * operations go in as a list, while their master lists are keyed by voucher type, so each type can
 * have just one.
 */
import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { appointmentList, appointmentOperations } from './appointments';
import { customerList, customerOperations } from './customers';
import { feedbackList, feedbackOperations } from './feedback';
import { missedSaleList, missedSaleOperations } from './missedSales';

export const records: DemoModule = {
  operations: [appointmentOperations, customerOperations, feedbackOperations, missedSaleOperations],
  masterLists: {
    [QOVStringConsts.appointment]: appointmentList,
    [QOVStringConsts.Customer]: customerList,
    [QOVStringConsts.QuickFeedback]: feedbackList,
    [QOVStringConsts.StoreLOS]: missedSaleList,
  },
};
