/*
 * Checks which receipts a payment offers, and that a receipt which isn't ready can be asked for
 * again. The first test only compares labels for combinations of state and source of the money.
 * The second replaces the bank's answer between two identical requests, so that a remembered
 * failure would show.
 */
import { expect, it } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { fetchAnswer } from '@/core/query';
import { QelParametersPersistenceAS } from '@/core/storage';
import { NOT_READY } from '@/journeys/receipt/receipt';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { cardSource } from '../payment/credit/card/cards';
import { instalmentSource } from '../payment/credit/plans';
import { newPayment, type Source } from '../payment/draft';
import { receiptsOf } from '../payment/result/receiptsOf';
import { PIX_ESTADO_PAGAMENTOS } from '../shared/states';
import { AccountOrigin, PersonType } from '../shared/tables';
import { fetchPaymentReceipt } from './operations';
import { loadReceipt } from './receipts';

it('offers the available receipts', () => {
  // Builds a payment that differs only in state and source, and returns the labels in the order in
  // which they are offered.
  const labels = (state: { code: number }, source: Source, isLoaded = true) => {
    const payee = { name: 'Paulo', person: PersonType.NATURAL_PERSON };
    const outcome = { endToEndId: 'E1', state: state.code };
    const draft = newPayment(payee, 'KEY', '26/12/2026', { source, outcome });
    return receiptsOf(draft, state.code, isLoaded, {} as Navigation).map(({ label }) => label);
  };
  const { PAGO, PENDENTE, NEGADO_SED, DESCONHECIDO } = PIX_ESTADO_PAGAMENTOS;
  const account = { kind: AccountOrigin.AVAILABLE, name: 'Conta corrente' };
  expect([PAGO, PENDENTE].map((state) => labels(state, account))).toEqual([['Abrir comprovante'], []]);
  // Paying in instalments brings a second receipt, and both are offered even while the payment is
  // pending.
  expect(labels(PENDENTE, instalmentSource)).toEqual(['Comprovante Pix', 'Comprovante Parcela Pix']);
  expect([NEGADO_SED, DESCONHECIDO].flatMap((state) => labels(state, cardSource))).toEqual([]);

  // With this parameter set, a receipt that isn't loaded yet is announced instead of offered. Once
  // loaded, it is offered as usual.
  QelParametersPersistenceAS.qelParameters = { PIX_COMPROVANTE_CONTINGENCIA: 'true' };
  expect(labels(PAGO, account, false)).toEqual(['Comprovante em instantes']);
  expect(labels(PAGO, account)).toEqual(['Abrir comprovante']);
  // The parameters are global, so they are reset for the tests that follow.
  QelParametersPersistenceAS.qelParameters = {};
});

it('asks again for a receipt that the bank had not written yet', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const gateway = standBefore(bank);
  const payment = { date: '26/12/2026', endToEndId: 'E1' };
  // The token alone isn't enough: without a text, `read` throws.
  gateway.at(fetchPaymentReceipt, answering(200, { tokenPgr: 'T1' }));
  await expect(fetchAnswer(loadReceipt, payment)).rejects.toThrow(NOT_READY);
  gateway.at(fetchPaymentReceipt, answering(200, { comprovante: 'KOVARA/nPix' }));
  // The same payment is asked for again, so this fails if `loadReceipt` has kept the error.
  expect(await fetchAnswer(loadReceipt, payment)).toMatchObject({ text: 'KOVARA/nPix' });
});
