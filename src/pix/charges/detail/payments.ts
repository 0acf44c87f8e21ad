/*
 * Pages through the payments of one charge: each request carries the continuation number of the
 * answer before it, and the 0 that follows the last page becomes undefined so that the list
 * doesn't start again.
 */
import { KovUser } from '@/core/user';
import { defineRecords } from '@/journeys/lists/records';
import { type ChargePayment, getTransactionsRequestsPayments } from '../operations';

/** The payments of a charge, by its number. */
export const chargePayments = defineRecords<ChargePayment, string | number, number>({
  idOf: ({ codigo }) => codigo,
  async loadPage(codigoIdentificadorSolicitacao, numeroPagamentoContinuidade = 0) {
    const query = { codigoIdentificadorSolicitacao, numeroPagamentoContinuidade, pj: KovUser.isPJ() };
    const { listaPagamento: records = [], numeroPagamentoContinuidade: next } = await getTransactionsRequestsPayments(query);
    return { records, next: next || undefined };
  },
});
