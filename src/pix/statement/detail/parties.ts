/*
 * Builds the payer and the recipient of a payment in the form that the payment journey uses, so
 * that one result serves both for display and for paying again. Both go through `party` for name,
 * bank and document; only the recipient also gets a key or an account.
 */
import { capitalizeWithExceptions } from '@/core/text';
import { accountFrom, type Payee, personFrom } from '../../payment/payee/payee';
import { documentDigits } from '../../shared/document';
import { PersonType } from '../../shared/tables';
import type { TransactionDetail } from './operations';

export function party(name = '', bank = '', document: number | string = '', kind: number): Payee {
  // Anything except digits, dots, slashes and hyphens counts as a mask: "***.456.789-**" is kept
  // as text in `maskedDocument`, while 12345 goes on to `documentDigits`.
  const isMasked = /[^\d./-]/.test(String(document));
  // `documentDigits` is asked only for these two kinds. With another kind, an unmasked document is
  // left out.
  const isKnownKind = kind === PersonType.NATURAL_PERSON || kind === PersonType.LEGAL_ENTITY;
  return {
    name: capitalizeWithExceptions(name),
    bank: capitalizeWithExceptions(bank) || undefined,
    person: personFrom(kind),
    document: (isKnownKind && !isMasked && documentDigits(document, kind)) || undefined,
    maskedDocument: isMasked ? String(document) : undefined,
  };
}

export const payerOf = (detail: TransactionDetail) =>
  party(detail.textoComplementarPagador, detail.nomeBancoPagador, detail.numeroCpfCnpjPagador, detail.codigoTipoPessoaPagador);

/** Includes everything that is needed for another payment to this person. */
export function receiverOf(detail: TransactionDetail): Payee {
  const {
    agenciaRecebedor: branch,
    contaRecebedor: number,
    tipoContaRecebedor: type,
    numeroPoupancaRecebedor: variation,
  } = detail;
  // An empty key becomes undefined, so the account below can take its place. Key and account are
  // never both set.
  const key = detail.codigoIdentificadorSolicitacaoBancoCentralBrasil || undefined;
  return {
    ...party(
      detail.textoComplementarPagamentoRecebedor,
      detail.nomeBancoRecebedor,
      detail.numeroCpfCnpjRecebedor,
      detail.codigoTipoPessoaRecebedor,
    ),
    key,
    ispb: detail.codigoIspbRecebedor,
    account: !key && branch && number ? accountFrom(branch, number, type, variation) : undefined,
  };
}
