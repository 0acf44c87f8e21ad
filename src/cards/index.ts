export { requestClientAddresses } from './delivery/operations';
export { type Bill, type BillPeriod, centsOf } from './invoices/model/invoice';
export { requestCardsBills } from './invoices/model/operations';
export { getBillIconColor, getStringBillSituation, situationOf, sortedModality } from './invoices/model/situation';
export { useEndings } from './store/store';
export const requestCardCentralData = async () => (await import('./store/operations')).requestCardData();
export const loadCardWidget = async () => (await import('./widget')).cardWidget;
