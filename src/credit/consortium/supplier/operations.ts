import { gateway, having, listIn, withText } from '@/core/request';
import type { Address, CreditLetter, ListedPayment, Payment, PaymentMethod } from './records';

const csr = gateway('csr');
const expected = { empty: 'O serviço de consórcio não respondeu.' };

export const listPaymentMethods = csr.get<void, { listaTipoPagamento?: PaymentMethod[] }>('v1/pagamento-fornecedor/tipos', {
  ...expected,
});
// If one of the following lists has no entries, its answer may be empty.

export const listCreditLetters = csr.get<void, { listaCartaCredito?: CreditLetter[] }>('v1/pagamento-fornecedor/cartas-credito');
/** The customer's addresses on file. */
export const getAddresses = csr.post<void, Address[], Address[] | { listaEndereco?: Address[] }>(
  'v1/pagamento-fornecedor/enderecos',
  { read: listIn },
);
export const getSellerName = csr.post<{ numeroCpfCnpj: string }, { nome: string }>('v1/pagamento-fornecedor/favorecido', {
  ...expected,
  read: withText('nome'),
});
/** Returns a number for each file. The payment refers to it, and would be requested without the file if there were none. */
export const sendDocument = csr.post<{ textoConteudo: string; textoExtensao: string }, { numeroDocumento: number }>(
  'v1/pagamento-fornecedor/documentos',
  having('numeroDocumento', expected.empty),
);
/** The server expects the request as JSON text. */
export const insertPayment = csr.post<{ input: string }, { indicadorRegistroSolicitacaoPagamento: string }>(
  'v1/pagamento-fornecedor/solicitar',
  { signed: true },
);
export const listPayments = csr.get<void, { listaSolicitacao?: ListedPayment[] }>('v1/pagamento-fornecedor/solicitacoes');
export const resendDocuments = csr.post<Pick<Payment, 'numeroSolicitacao' | 'listaDocumento'>>(
  'v1/pagamento-fornecedor/reenviar-documentos',
  { mayBeEmpty: true },
);

export const wrapRequestInput = (request: object) => ({ input: JSON.stringify(request) });
