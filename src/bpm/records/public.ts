export { CustomerFields } from './missedSales/CustomerFields';
export { type Customer, emptyCustomer } from './missedSales/customer';
export { missedSaleBody } from './missedSales/newMissedSale';
