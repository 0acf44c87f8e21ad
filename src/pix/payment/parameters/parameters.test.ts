/*
 * Checks how payment parameters become a draft and back. The first table builds drafts from
 * parameters and asks what the customer may still change, the sandbox test sends a looked-up code
 * through `parametersOf` and `draftOfParameters` in turn, and the last table covers the parameters
 * of a summary.
 */
import { expect, it, test } from 'vitest';
import { bankDay } from '@/journeys/source/bankDay';
import { startSandbox } from '@/sandbox';
import { sampleCodes } from '../../scan/sandbox';
import { canBeScheduled, canChangeAmount, getMaximumPaymentDate } from '../draft';
import { consultIdentifier } from '../payee/consultIdentifier';
import { draftOfParameters, draftOfSummary } from './draftOfParameters';
import type { PaymentParameters, SummaryParameters } from './PaymentParameters';
import { parametersOf } from './parametersOf';

/**
 * `valor` is the displayed text. Cases without a code give `value` instead, as a number or a
 * decimal text, and all of them stand for 1,250 reais.
 */
const charge: PaymentParameters = { qrcode: '000201', bacenIdentifier: 'a@b.com', valor: 'R$ 1.250,00' };
const due = { ...charge, requestType: 'WITH_DUE_DATE', expirationDate: '10/01/2097' } as const;

test.each<[string, PaymentParameters, boolean, string | false]>([
  ['a key', { bacenIdentifier: 'a@b.com', value: 1250 }, true, '31/12/2099'],
  [
    'a key with a fixed amount',
    { bacenIdentifier: 'a@b.com', value: '1250.00', canChangeTransactionValue: false },
    false,
    '31/12/2099',
  ],
  ['a code that leaves the amount open', { ...charge, canChangeTransactionValue: true }, true, '31/12/2099'],
  ['an immediate charge', { ...charge, requestType: 'IMMEDIATE' }, false, false],
  ['one that expires', { ...charge, requestType: 'IMMEDIATE', expirationTime: '02/01/2097 14:00' }, false, '02/01/2097'],
  ['a charge with a due date', due, false, '10/01/2097'],
  ['one that can be paid late', { ...due, terminationDate: '20/01/2097' }, false, '20/01/2097'],
  ['one with a fixed date', { ...due, dataPagamento: '05/01/2097' }, false, false],
])('%s keeps the values set by its caller', (_, params, isEditable, lastDay) => {
  // 1250, '1250.00' and 'R$ 1.250,00' must all arrive as 125,000 cents. Without `dataPagamento`
  // the date is the current bank day.
  const draft = draftOfParameters(params);
  expect(draft).toMatchObject({ amount: 125_000, date: params.dataPagamento ?? bankDay() });
  expect(draft.code?.text).toBe(params.qrcode);
  // The second entry is false if the payment can't be scheduled, otherwise its last day. A charge
  // due on 10/01/2097 that ends on 20/01/2097 gives 20/01/2097.
  expect([canChangeAmount(draft), canBeScheduled(draft) && getMaximumPaymentDate(draft)]).toEqual([isEditable, lastDay]);
});

it('passes a parsed charge to another area and gets it back unchanged', async () => {
  await startSandbox().logIn('marina');
  const decoded = await consultIdentifier(sampleCodes.overdue, 'COPY_PASTE');
  const { code, amount, date, origin, endToEndId } = draftOfParameters(parametersOf(decoded));
  // `codeParameters` doesn't write the token of the code, so it's filled in from the original
  // before comparing.
  expect({ ...code, token: decoded.code?.token }).toEqual(decoded.code);
  expect(decoded).toMatchObject({ amount, date, origin, endToEndId });
});

test.each<[SummaryParameters, string]>([
  [{ paymentOrigin: 'KEY', comment: 'Oi' }, 'Oi'],
  [{ paymentOrigin: 'REFUND', description: 'Engano', comment: 'Oi' }, 'Engano'],
  [{ paymentOrigin: 'READ_QRCODE', description: 'Engano', comment: 'Oi' }, 'Oi'],
  [{ paymentOrigin: 'COPY_PASTE', refundMotivation: 'Troca' }, 'Troca'],
])('the summary of %j sends the message %j, and the displayed amount', (params, comment) => {
  // `valor` and `value` contradict each other on purpose: the result has to be 100,000 cents from
  // the displayed text, not 500 from `value`.
  const draft = draftOfSummary({ ...params, valor: 'R$ 1.000', value: 5, paymentDate: '05/01/2097' });
  expect(draft).toMatchObject({ comment, amount: 100_000, date: '05/01/2097', source: { name: 'Conta corrente' } });
});
