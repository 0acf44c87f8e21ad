import { useAnswer } from '@/core/query';
import { type Bill, type BillSummary, keyOfBill } from './invoice';
import { detailInvoice, requestBillSummary, requestCardsBills, requestInvoiceList } from './operations';

export const loadPeriods = async () => (await requestCardsBills()).centralCartoes.periodosFatura ?? [];

export const usePeriods = () => useAnswer(loadPeriods);
export const useInvoiceList = () => useAnswer(requestInvoiceList);

export const useSummary = (bill: Bill) =>
  useAnswer(requestBillSummary, keyOfBill(bill), { select: (summary) => ({ ...bill, ...summary }) });

/** For the newer screens. The entries contain card numbers, so they are kept apart from the summary. */
export async function loadDetail(bill: Bill) {
  const asked = { ...keyOfBill(bill), dataVencimentoFatura: bill.dataVencimentoFatura };
  const { lancamentosTitular, lancamentosAdicionais, autorizacoes, ...summary } = await detailInvoice(asked);
  return {
    summary: { ...bill, ...summary },
    entries: { ...summary, lancamentosTitular, lancamentosAdicionais, autorizacoes },
  };
}

/**
 * What customers have to know before they pay. The list of invoices isn't enough: it doesn't tell whether the invoice will be debited
 * anyway. If the bank has no separate summary, the detail contains it.
 */
export const loadSummary = (bill: Bill): Promise<BillSummary> =>
  requestBillSummary(keyOfBill(bill)).then(
    (summary) => ({ ...bill, ...summary }),
    (failure) =>
      loadDetail(bill).then(
        ({ summary }) => summary,
        () => Promise.reject(failure),
      ),
  );
