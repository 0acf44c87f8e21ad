/*
 * Tests which payments may be cancelled, and what customers learn if the bank refuses a
 * cancellation. The first test only calls `mayBeCancelled` with a fixed day. The others log in to
 * a fresh sandbox and send real operations to it, so `endPayment` has to look up the state after a
 * refusal.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import { reais, startSandbox } from '@/sandbox';
import { payByKey } from '../payment/testing';
import { listPeriodicPix } from '../periodic/operations';
import { dayForBank } from '../shared/dayForBank';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { transfers } from '../statement/transfers/sandbox';
import { endPayment } from './endPayment';
import { mayBeCancelled } from './mayBeCancelled';
import { cancelSecuritySchedule } from './operations';

// The rows for 20 May show that a payment with an open outcome must be for a later day: the same
// day isn't enough. Scheduled payments and those in analysis don't depend on the day.
test.each([
  ['AGENDADO', '21/05/2026', true],
  ['ANALISE_SEGURANCA', '20/05/2026', true],
  ['PENDENTE_ASSINATURA', '21/05/2026', true],
  ['PENDENTE_ASSINATURA', '20/05/2026', false],
  ['PENDENTE', '20/05/2026', false],
  ['DESCONHECIDO', '21/05/2026', true],
  ['DESCONHECIDO', '20/05/2026', false],
  ['PAGO', '21/05/2026', false],
] as const)('on 20 May, a payment in state %s for %s can be cancelled: %s', (state, date, expected) => {
  expect(mayBeCancelled({ state: states[state].code, date }, '20/05/2026')).toBe(expected);
});

test("a second attempt finds out that the payment has been cancelled, but doesn't say so of one that has been made", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  async function pay(valor: number, days: number) {
    const date = bankDay(days);
    await payByKey('paulo@exemplo.com.br', { amount: Money.cents(valor), date });
    // The order doesn't hand back its identifier here, so the payment is found by its amount.
    // That's why the two payments below differ, with 7 and 8 reais.
    const identificadorBacen = transfers(bank).find(({ amount }) => reais(amount) === valor)?.endToEndId ?? '';
    return () => endPayment({ valor, dataPagamento: dayForBank(date), identificadorBacen });
  }
  // The sandbox refuses the second call, and `endPayment` then finds the cancelled state and
  // reports success. The payment for today is already made, so it throws its own message instead.
  const cancel = await pay(7, 1);
  expect([await cancel(), await cancel()]).toEqual(['payment', 'payment']);
  await expect((await pay(8, 0))()).rejects.toThrow(/^Este Pix já foi enviado\n.* os próximos continuam/);
});

// No transfer has the identifier 'E123'. The lookup finds neither a cancelled nor a paid state, so
// `endPayment` passes on the bank's refusal.
test('whoever cancels a Pix that has never reached the bank reads that nothing is scheduled', async () => {
  await startSandbox().logIn('marina');
  const lost = { valor: 7, dataPagamento: dayForBank(bankDay(1)), identificadorBacen: 'E123' };
  await expect(endPayment(lost)).rejects.toThrow(/^Este Pix não está agendado/);
});

test('whoever cancels a series second, such as the other holder of a joint account, learns that it has been cancelled', async () => {
  const { logIn } = startSandbox();
  await logIn('bento');
  const [{ valor, dataLiquidacao, codigoIdentificador = '' }] = (await listPeriodicPix()).listaPixPeriodicos ?? [];
  // The list writes the date with slashes, but a cancellation needs "DDMMYYYY": 21/05/2026 becomes
  // 21052026.
  const payment = { valor, dataPagamento: dataLiquidacao.replaceAll('/', ''), identificadorBacen: codigoIdentificador };
  await cancelSecuritySchedule(payment);
  await logIn('bento', 2);
  expect(await endPayment(payment)).toBe('payment');
});
