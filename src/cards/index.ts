export { aboutLimits } from './company/operations';
export { requestClientAddresses } from './delivery/operations';
export { type Bill, type BillPeriod, centsOf } from './invoices/model/invoice';
export { requestCardsBills } from './invoices/model/operations';
export { getBillIconColor, getStringBillSituation, situationOf, sortedModality } from './invoices/model/situation';
export { requestCardData as requestCardCentralData } from './store/operations';
export { useEndings } from './store/store';
/**
 * The widget is imported inside the function, so importing this index doesn't load its code.
 * Callers get a promise of cardWidget and must await it.
 */
export const loadCardWidget = async () => (await import('./widget')).cardWidget;
