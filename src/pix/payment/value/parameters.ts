/*
 * Translates between the loose parameters of other areas and the payment draft. draftOfParameters
 * fills gaps with defaults and lets payeeOf assemble the recipient; parametersOf goes the other
 * way. The way back omits amount, date and comment, so a draft rebuilt from it starts with 0,
 * today and no comment.
 */
import { Money } from '@/core/text';
import { getCurrentDate } from '../../shared/customer';
import { documentDigits, maskDocument } from '../../shared/document';
import { OPERATION_TYPE, PAYMENT_ORIGIN } from '../../shared/tables';
import { newPayment, type PixDraft } from '../draft';
import { type Payee, personFrom } from '../payee/payee';

/** What other areas open "PixPaymentValue" with. */
export interface PaymentParameters {
  /** A key or a code, in place of all that it stands for. */
  paymentIdentifier?: string;
  name?: string;
  bank?: string;
  /** ISPB. */
  bankCode?: string | number;
  /** As it is shown. */
  cpfCnpj?: string;
  /** Its digits. */
  cpfCnpjDestination?: string | number;
  personType?: number;
  /**
   * Counts as an account only together with the account number, and only if there is no
   * bacenIdentifier.
   */
  branch?: string;
  account?: string;
  accountType?: string;
  payerAccountVariation?: string | number;
  /** The payee's key. */
  bacenIdentifier?: string;
  tokenPgr?: string;
  idPIX?: string;
  /** "R$ 1.234,56" or 1234.56 */
  value?: string | number;
  /** "DD/MM/YYYY" */
  date?: string;
  comment?: string;
  /**
   * Used as the comment if comment itself is undefined. An empty comment still wins.
   */
  description?: string;
  /**
   * If it's absent, a payee with a key counts as KEY and one without as MANUAL.
   */
  paymentOrigin?: PixDraft['origin'];
  type?: PixDraft['operation'];
  comeFrom?: string;
  safeMode?: boolean;
  refundOriginalID?: string;
  onFailPayment?: PixDraft['onFailPayment'];
}

/**
 * An empty text counts as absent, but the number 0 is kept as "0".
 */
const textOf = (value?: string | number) => (value === undefined || value === '' ? undefined : String(value));

function payeeOf(params: PaymentParameters): Payee {
  const { name = '', bank, cpfCnpj, cpfCnpjDestination, branch, account, accountType = '1', bacenIdentifier } = params;
  const person = personFrom(params.personType);
  // A masked document such as "***.456.789-**" contains other signs than digits and punctuation,
  // so its digits must not be taken for the whole number. It's then kept only for display, and
  // document comes from cpfCnpjDestination or stays undefined.
  const isWhole = cpfCnpj !== undefined && !/[^\d./-]/.test(cpfCnpj);
  return {
    name,
    bank,
    ispb: textOf(params.bankCode),
    document: documentDigits(cpfCnpjDestination ?? (isWhole ? cpfCnpj : undefined), person) || undefined,
    maskedDocument: cpfCnpj,
    person,
    key: bacenIdentifier,
    account:
      !bacenIdentifier && branch && account
        ? { branch, number: account, type: String(accountType), variation: textOf(params.payerAccountVariation) }
        : undefined,
    token: params.tokenPgr,
  };
}

/**
 * Makes no request, so it can supply the first draft while a screen renders.
 */
export function draftOfParameters(params: PaymentParameters): PixDraft {
  const { paymentOrigin, value, date, comment, description, type, comeFrom, safeMode, idPIX, onFailPayment } = params;
  const payee = payeeOf(params);
  // The explicit origin comes first, and a missing date means the current one. A missing value
  // becomes 0, which lets the amount field take the focus.
  return newPayment(payee, paymentOrigin ?? (payee.key ? PAYMENT_ORIGIN.KEY : PAYMENT_ORIGIN.MANUAL), date ?? getCurrentDate(), {
    amount: value === undefined ? 0 : Money.cents(value),
    comment: comment ?? description ?? '',
    operation: type ?? OPERATION_TYPE.PAYMENT,
    endToEndId: idPIX,
    refundOf: params.refundOriginalID,
    comeFrom,
    safeMode,
    onFailPayment,
  });
}

/** The same, for who only wants to know whom the customer has chosen. */
export function parametersOf({ payee, origin, operation, endToEndId, safeMode }: PixDraft): PaymentParameters {
  // An unmasked document is masked here for cpfCnpj, while cpfCnpjDestination carries the document
  // as it is, so draftOfParameters can recover it.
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
    bacenIdentifier: key,
    tokenPgr: token,
    idPIX: endToEndId,
    paymentOrigin: origin,
    type: operation,
    safeMode,
  };
}
