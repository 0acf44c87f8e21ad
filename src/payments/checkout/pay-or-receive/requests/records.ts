import { DateUtil } from '@/core/date';
import { optional } from '@/core/query';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { defineRecords } from '@/journeys/lists/records';
import { run } from '@/journeys/task/run';
import {
  listPaymentRequests,
  type Month,
  type PaymentRequest,
  retrievePaymentRequestInfo,
  shelvePaymentRequest,
  updatePayments,
} from './operations';

/** Joins the months to a single list, which can be searched. `byItsMonth` groups it again. */
export const withMonths = <T>(months: Month<T>[] = []) =>
  months.flatMap(({ title, data = [] }) => data.map((each) => ({ ...each, month: title })));
const monthOf = ({ month }: { month: string }) => month;
export const byItsMonth = { keyOf: monthOf, titleOf: monthOf };

export type ListedRequest = PaymentRequest & { month: string };

/** The requests of an account of the logged-in customer. */
export async function loadRequests(account = KovUser.currentAccountPFFromPJ): Promise<ListedRequest[]> {
  // For persons, the session is enough to identify the account.
  const named = KovUser.isPJ() ? account : undefined;
  return withMonths(
    await listPaymentRequests(named && { agencia: named.branch, conta: named.number, titularidade: named.holder }),
  );
}

export const requestRecords = defineRecords({
  idOf: ({ id }: ListedRequest) => String(id),
  loadPage: async () => ({ records: await loadRequests() }),
});

/** Archived requests are only listed if they have payments. */
export const isListed = ({ ativo, qtdPagamentos }: PaymentRequest, showShelvedItems: boolean) =>
  ativo || (showShelvedItems && Boolean(qtdPagamentos));

/** Requests are opened by `id` when a new payment has arrived, so update them first. If that fails, they are shown as they are. */
export async function loadRequest(id: number | string): Promise<PaymentRequest> {
  await optional(updatePayments());
  const { paymentID, nome, data, valor } = await retrievePaymentRequestInfo({ id });
  return { id: paymentID, nome, data: DateUtil.formatDate(data, 'YYYYMMDD', 'DD/MM/YYYY'), valor, ativo: true };
}

/** Updates a request in the list, without asking the bank. */
export function changeRequest(id: number, changes: Partial<PaymentRequest>) {
  requestRecords.update(String(id), (request) => ({ ...request, ...changes }));
}

const VOIDS_SLIPS =
  'Os boletos gerados para esta solicitação de pagamento que ainda não foram pagos serão invalidados, confirma arquivamento?';

export const shelve = ({ id }: PaymentRequest) =>
  run(async () => {
    const { quantidadeBoletos } = await shelvePaymentRequest({ id, verificarBoletos: true });
    if (quantidadeBoletos > 0) {
      if (!(await ask({ title: 'Atenção!', text: VOIDS_SLIPS, yes: 'Arquivar', no: 'Manter' }))) return;
      await shelvePaymentRequest({ id, verificarBoletos: false });
    }
    changeRequest(id, { ativo: false });
  });
