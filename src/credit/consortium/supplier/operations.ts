/*
 * Declares the requests for paying a seller with letters of credit, with the types of what is sent
 * and answered. A payment takes several of them in order: the documents are sent first, because
 * `insertPayment` refers to them by the numbers that `sendDocument` returns. The sandbox answers
 * the same operations.
 */
import { KovError } from '@/core/errors';
import { gateway, having } from '@/core/request';
import { isNo } from '@/core/text';
import type { Address, CreditLetter, Payment, PaymentMethod } from './records';

const csr = gateway('csr');
const expected = { empty: 'O serviço de consórcio não respondeu.' };

export const listPaymentMethods = csr.get<void, { listaTipoPagamento?: PaymentMethod[] }>(
  'v1/pagamento-fornecedor/tipos',
  expected,
);
export const listCreditLetters = csr.get<void, { listaCartaCredito?: CreditLetter[] }>('v1/pagamento-fornecedor/cartas-credito');
/** The customer's addresses on file. */
export const getAddresses = csr.post<void, Address[], { listaEndereco?: Address[] }>('v1/pagamento-fornecedor/enderecos', {
  // Callers get a plain array, which is empty if the answer has no list.
  read: ({ listaEndereco = [] }) => listaEndereco,
});
export const getSellerName = csr.post<{ numeroCpfCnpj: string }, { nome: string }>(
  'v1/pagamento-fornecedor/favorecido',
  expected,
);
/** Returns a number for each file, which the payment refers to. */
export const sendDocument = csr.post<{ textoConteudo: string; textoExtensao: string }, { numeroDocumento: number }>(
  'v1/pagamento-fornecedor/documentos',
  expected,
);
/** The server expects the request as JSON text. */
export const insertPayment = csr.post<{ input: string }, { indicadorRegistroSolicitacaoPagamento: string }>(
  'v1/pagamento-fornecedor/solicitar',
  {
    signed: true,
    // Only a clear no counts. Otherwise customers might pay twice.
    check({ indicadorRegistroSolicitacaoPagamento: isRegistered }) {
      // An unclear answer must not pass for a refusal, as `nothingDone` tells the customer that
      // trying again is harmless.
      if (isNo(isRegistered)) throw new KovError('O pedido não foi registrado. Tente de novo.', { nothingDone: true });
    },
    ...having('indicadorRegistroSolicitacaoPagamento'),
  },
);
export const listPayments = csr.get<void, { listaSolicitacao?: Payment[] }>('v1/pagamento-fornecedor/solicitacoes');
/**
 * The answer carries no data, so an empty one must not count as a failure.
 */
export const resendDocuments = csr.post<Pick<Payment, 'numeroSolicitacao' | 'listaDocumento'>>(
  'v1/pagamento-fornecedor/reenviar-documentos',
  { mayBeEmpty: true },
);

/**
 * Produces the body for `insertPayment`: the request becomes one string in `input`, not nested
 * JSON.
 */
export const wrapRequestInput = (request: object) => ({ input: JSON.stringify(request) });
