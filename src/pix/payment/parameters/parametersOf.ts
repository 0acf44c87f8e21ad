/*
 * Flattens a payment draft into the single level of parameters that other areas accept. Payee,
 * account and amounts are written first, and the fields of a scanned or pasted code are spread
 * over them last, so the code wins where both use the same name. Amounts are cents in the draft
 * and decimal values in the parameters.
 */
import { type Cents, Money } from '@/core/text';
import { maskDocument } from '../../shared/document';
import { isManualBankInfo, type PixCode, type PixDraft } from '../draft';
import type { PaymentParameters } from './PaymentParameters';

/**
 * Zero is treated like a missing amount: both give undefined, so a receiver can't tell them apart.
 */
const reais = (cents?: Cents) => (cents ? Money.decimal(cents) : undefined);

/**
 * `charge` is spread first so that the fields named below replace its own, even where they're
 * undefined. The entries of `discounts` are converted without `reais`, so a discount of zero keeps
 * a value.
 */
const codeParameters = ({ charge, ...code }: PixCode): PaymentParameters => ({
  ...charge,
  qrcode: code.text,
  qrCodeType: code.type,
  requestType: code.request,
  canChangeTransactionValue: code.canChangeAmount,
  originalValue: reais(code.originalAmount),
  terminationDate: code.lastDay,
  expirationDate: code.dueDay,
  fineValue: reais(code.fine),
  taxValue: reais(code.interest),
  discountValue: reais(code.discount),
  dejectionValue: reais(code.rebate),
  discounts: code.discounts?.map(({ date, value }) => ({ date, value: Money.decimal(value) })),
  informacoesAdicionais: code.details?.map(({ label, value }) => ({
    codigoInformacaoAdicional: label,
    textoInformacaoAdicional: value,
  })),
});

/** Converts a new draft to the parameters that are used between areas. */
export function parametersOf({
  payee,
  code,
  amount,
  withdrawal,
  origin,
  operation,
  endToEndId,
  safeMode,
}: PixDraft): PaymentParameters {
  // A payee may have a full document, a masked one or both. `cpfCnpj` takes the masked one and
  // masks the full one only if there is none, while `cpfCnpjDestination` carries the full number.
  const { name, bank, ispb, document, maskedDocument, person, account, key, token } = payee;
  return {
    name,
    bank,
    bankCode: ispb,
    cpfCnpj: maskedDocument ?? (document && maskDocument(document)),
    cpfCnpjDestination: document,
    personType: person,
    branch: account?.branch,
    account: account?.number,
    accountType: account?.type,
    payerAccountVariation: account?.variation,
    isManualBankInfo: isManualBankInfo({ payee, origin }),
    bacenIdentifier: key,
    tokenPgr: token,
    idPIX: endToEndId,
    value: reais(amount),
    withdrawalValue: reais(withdrawal),
    paymentOrigin: origin,
    type: operation,
    safeMode,
    ...(code && codeParameters(code)),
  };
}
