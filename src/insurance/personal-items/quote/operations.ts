/*
 * Binds the shared quote operations to one path and adds a request for the payment forms under it.
 * The names of operations are appended directly, so `PATH` has to keep its final slash.
 */
import { policySystem } from '../../kit/systems';
import { quotesAt } from '../../platform/operations';
import type { References } from '../../quote/served/template';

const PATH = 'v2/cotacao/brakka/itenspessoais/correntista/';

export const itemsQuotes = quotesAt(PATH);

export const CODE_FORMPAYMENT = { account: 1, card: 2 };

interface PaymentForm {
  codigoFormaPagamento: number;
  titulo: string;
  /** Accounts or cards. Customers without any may get no list. */
  itens?: { id: string; titulo: string }[];
}

export const listQuotePayments = policySystem.post<References, { formasPagamento?: PaymentForm[]; valorParcela: string }>(
  `${PATH}listarFormasPagamento`,
);
