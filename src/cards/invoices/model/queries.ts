import { useAnswer } from '@/core/query';
import { type BillKey, keyOfBill } from './invoice';
import { requestBillSummary, requestCardsBills, requestInvoiceList } from './operations';

export const loadPeriods = async () => (await requestCardsBills()).centralCartoes?.periodosFatura ?? [];

export const usePeriods = () => useAnswer(loadPeriods);
export const useInvoiceList = () => useAnswer(requestInvoiceList);
export const useSummary = (bill: BillKey) => useAnswer(requestBillSummary, keyOfBill(bill));
