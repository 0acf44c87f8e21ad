import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type BillKey, keyOfBill } from './invoice';
import { requestBillSummary, requestCardsBills, requestInvoiceList } from './operations';

/** A query that is reloaded together with the cards. */
export const useInvoiceQuery = <T>(key: unknown[], queryFn: () => Promise<T>) =>
  useQuery({ queryKey: ['cards', 'invoices', ...key], queryFn }, queryClient);

export const loadPeriods = async () => (await requestCardsBills()).centralCartoes?.periodosFatura ?? [];

export const usePeriods = () => useInvoiceQuery(['periods'], loadPeriods);
export const useInvoiceList = () => useInvoiceQuery(['list'], () => requestInvoiceList());
export const useSummary = (bill: BillKey) =>
  useInvoiceQuery(['summary', keyOfBill(bill)], () => requestBillSummary(keyOfBill(bill)));
