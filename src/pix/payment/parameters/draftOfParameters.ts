/*
 * Turns the loosely formatted parameters with which other areas open the payment into a
 * `PixDraft`. Missing or zero amounts and unreadable dates become undefined, so that the chains of
 * `??` can move on to the next candidate. `draftOfSummary` first swaps in the displayed amount and
 * the payment date, lets `draftOfParameters` do the common work, and then adds the source, the
 * repetition and a check that the bank has already made.
 */
import { inPilot } from '@/core/features';
import { type Cents, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { bankDay, hasPassed } from '@/journeys/source/bankDay';
import { documentDigits } from '../../shared/document';
import { offeredOperation } from '../../shared/operation';
import { AccountOrigin, OPERATION_TYPE, PAYMENT_ORIGIN, RequestType, TYPE_QRCODE } from '../../shared/tables';
import { type Consult, newPayment, type PixCode, type PixDraft } from '../draft';
import { accountFrom, type Payee, personFrom, textFrom } from '../payee/payee';
import type { Amount, PaymentParameters, SummaryParameters } from './PaymentParameters';

/**
 * Zero counts as missing: 0 and "" give undefined, "12.50" gives 1250.
 */
const centsOf = (amount?: Amount) => (amount ? Money.cents(amount) : 0) || undefined;

/** Formats a date as "DD/MM/YYYY". It may come without slashes or with a time. */
const dayOf = (text?: string | null) =>
  /^(\d\d)\/?(\d\d)\/?(\d{4})\b/
    .exec(text ?? '')
    ?.slice(1)
    .join('/');
const isPast = (day = '') => hasPassed(day);

function payeeOf(params: PaymentParameters): Payee {
  const { name = '', bank, cpfCnpj, cpfCnpjDestination, accountType, bacenIdentifier, qrcode } = params;
  const person = personFrom(params.personType, cpfCnpj ?? cpfCnpjDestination);
  // A document with hidden digits, such as "***.456.789-**", contains other characters than digits
  // and punctuation. It is then kept for display only and doesn't become `document`.
  const isWhole = cpfCnpj !== undefined && !/[^\d./-]/.test(cpfCnpj);
  // Branch and account are ignored as soon as there is a key or a code, so the draft never
  // identifies the recipient in two ways. `isManualBankInfo` relies on this, because it takes any
  // account as manual data.
  const isByAccount = !bacenIdentifier && !qrcode;
  return {
    name,
    bank,
    ispb: textFrom(params.bankCode),
    document: documentDigits(cpfCnpjDestination ?? (isWhole ? cpfCnpj : undefined), person) || undefined,
    maskedDocument: cpfCnpj,
    person,
    key: bacenIdentifier,
    account:
      isByAccount && params.branch && params.account
        ? accountFrom(params.branch, params.account, accountType, params.payerAccountVariation)
        : undefined,
    token: params.tokenPgr,
  };
}

function codeOf(text: string, params: PaymentParameters, amount: Cents): PixCode {
  const { requestType, idConciliation, debtorName, debtorPersonType, debtorCpfCnpj, userMessage, date } = params;
  const expiry = requestType === RequestType.IMMEDIATE ? params.expirationTime : undefined;
  return {
    text,
    type: params.qrCodeType ?? (requestType ? TYPE_QRCODE.DYNAMIC : TYPE_QRCODE.STATIC),
    request: requestType,
    canChangeAmount: params.canChangeTransactionValue ?? amount === 0,
    price: amount || undefined,
    originalAmount: centsOf(params.originalValue),
    lastDay: dayOf(params.terminationDate) ?? dayOf(expiry),
    dueDay: requestType === RequestType.WITH_DUE_DATE ? dayOf(params.expirationDate) : undefined,
    fine: centsOf(params.fineValue),
    interest: centsOf(params.taxValue),
    discount: centsOf(params.discountValue),
    rebate: centsOf(params.dejectionValue),
    discounts: params.discounts?.map(({ date, value }) => ({ date, value: Money.cents(value) })),
    charge: {
      idConciliation,
      debtorName,
      debtorPersonType,
      debtorCpfCnpj,
      userMessage,
      date: isPast(dayOf(date)) ? date : undefined,
    },
    details: params.informacoesAdicionais?.map(({ codigoInformacaoAdicional, textoInformacaoAdicional = '' }) => ({
      label: codigoInformacaoAdicional,
      value: textoInformacaoAdicional,
    })),
  };
}

function originOf({ paymentOrigin, qrcode, bacenIdentifier }: PaymentParameters) {
  // A code goes before a key, because a scanned code may come together with the key it contains.
  return paymentOrigin ?? (qrcode ? PAYMENT_ORIGIN.COPY_PASTE : bacenIdentifier ? PAYMENT_ORIGIN.KEY : PAYMENT_ORIGIN.MANUAL);
}

/** Converts another area's parameters to a draft, for the screen that asks for the amount. */
export function draftOfParameters(params: PaymentParameters): PixDraft {
  const { qrcode, comment, description, comeFrom, safeMode, onFailPayment } = params;
  // The original value is the last resort: with `value` 0, no `valor` and an `originalValue` of
  // "100.00", the amount is 10000.
  const amount = centsOf(params.value) ?? centsOf(params.valor) ?? centsOf(params.originalValue) ?? 0;
  const operation = offeredOperation(params.type);
  // A past day is dropped from both. If `dataPagamento` was yesterday, the date isn't fixed, and
  // the proposed day or today's bank day is used.
  const [fixed, proposed] = [params.dataPagamento, params.date].map(dayOf).map((day) => (isPast(day) ? undefined : day));
  return newPayment(payeeOf(params), originOf(params), fixed ?? proposed ?? bankDay(), {
    amount,
    operation,
    withdrawal: operation === OPERATION_TYPE.PAYMENT ? undefined : centsOf(params.withdrawalValue),
    code: qrcode ? codeOf(qrcode, params, amount) : undefined,
    isAmountFixed: params.canChangeTransactionValue === false && amount > 0,
    isDateFixed: fixed !== undefined,
    comment: comment ?? description ?? '',
    endToEndId: params.idPIX,
    refundOf: params.refundOriginalID,
    comeFrom,
    safeMode,
    onFailPayment,
  });
}

function consultOf({ tokenPgr, idPIX, valorUsadoChequeEspecial }: SummaryParameters): Consult | undefined {
  // The token and the identifier belong to the same check, so one without the other is useless.
  if (!tokenPgr || !idPIX) return undefined;
  return { token: tokenPgr, endToEndId: idPIX, overdraft: inPilot('PIX_BANK_LIMIT') ? centsOf(valorUsadoChequeEspecial) : 0 };
}

/** The draft for the summary. The customer pays `valor`, because that is what was displayed. */
export function draftOfSummary(params: SummaryParameters): PixDraft {
  const { valor, value, paymentDate, comment, description, refundMotivation, pixRecurrent, onPaymentFail } = params;
  // `paymentDate` is passed on as `dataPagamento`, so the customer can't change it unless it has
  // passed.
  const draft = draftOfParameters({ ...params, value: valor ?? value, dataPagamento: paymentDate ?? params.dataPagamento });
  const isByCode = draft.origin === PAYMENT_ORIGIN.READ_QRCODE || draft.origin === PAYMENT_ORIGIN.COPY_PASTE;
  return {
    ...draft,
    code: draft.code && { ...draft.code, price: undefined }, // so that the amount counts as typed
    comment: (isByCode ? comment || refundMotivation : description || comment) ?? '',
    source: {
      kind: AccountOrigin.AVAILABLE,
      name: KovUser.isContaPoupanca() ? 'Poupança' : 'Conta corrente',
      ...params.selectedAccount,
    },
    repeats: pixRecurrent !== undefined,
    repetition: pixRecurrent && {
      frequency: pixRecurrent.frequency,
      count: pixRecurrent.amount,
      lastDay: pixRecurrent.finalDate || undefined,
    },
    consult: consultOf(params),
    onPaymentFail,
  };
}
