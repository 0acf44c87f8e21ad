export { type Bill, type BillPeriod, requestCardsBills } from './bills/operations';
export { getBillIconColor, getStringBillSituation, sortedModality } from './bills/situation';
