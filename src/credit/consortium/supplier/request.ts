import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { type Draft, municipalityOf } from './flow';
import { buildUsedCreditLetters, spendLetters } from './letters';
import type { Payment, PaymentRequest } from './records';

/** The part of the price that is paid from the letters, in cents. */
export const paidByLetters = ({ assetValue, entrance }: Pick<Draft, 'assetValue' | 'entrance'>) =>
  Money.minus(assetValue, entrance);

export const creditLetterUsedList = (draft: Draft) => spendLetters(draft.letters, paidByLetters(draft));

export function requestOf(draft: Draft): PaymentRequest {
  const { address, seller, purpose } = draft;
  if (!address || !seller) throw new KovError('Faltam o endereço ou o vendedor. Volte e complete o pedido.');
  return {
    codigoTipoPagamento: purpose.codigoTipoPagamento,
    textoBem: draft.assetName,
    valorBem: Money.reais(draft.assetValue),
    valorEntrada: Money.reais(draft.entrance),
    numeroSequencialEndereco: address.nrSeqlS,
    codigoMunicipio: municipalityOf(draft),
    codigoBanco: seller.bankCode,
    agencia: seller.agency,
    conta: seller.account,
    numeroCpfCnpj: seller.document,
    nomeFavorecido: seller.name,
    listaCartaCredito: buildUsedCreditLetters(creditLetterUsedList(draft)),
    listaDocumento: [...draft.files, ...(draft.entrance > 0 ? draft.receipts : [])].flatMap(
      ({ numeroDocumento }) => numeroDocumento ?? [],
    ),
  };
}

/**
 * Whether a payment at the bank is the one that was asked for. If an answer got lost, customers can still change the amount or the
 * seller before they try again, and keep the documents.
 */
export const isSameRequest = (payment: Payment, asked: PaymentRequest) =>
  asked.listaDocumento.every((document) => payment.listaDocumento.includes(document)) &&
  (['valorBem', 'valorEntrada', 'codigoBanco', 'agencia', 'conta'] as const).every((name) => payment[name] === asked[name]);
