import { KovUser } from '@/core/user';
import { defineRecords } from '@/journeys/lists/records';
import { orNone } from '@/journeys/task/orNone';
import { type ChargePayment, getTransactionsRequestsPayments } from '../operations';

/** The payments of a charge, by its number. */
export const chargePayments = defineRecords<ChargePayment, string | number, number>({
  idOf: ({ codigo }) => codigo,
  async loadPage(codigoIdentificadorSolicitacao, numeroPagamentoContinuidade = 0) {
    const query = { codigoIdentificadorSolicitacao, numeroPagamentoContinuidade, pj: KovUser.isPJ() };
    // The bank may refuse a page without payments, also the one after the last.
    const page = await orNone(getTransactionsRequestsPayments(query), () => undefined);
    return { records: page?.listaPagamento ?? [], next: page?.numeroPagamentoContinuidade || undefined };
  },
});
