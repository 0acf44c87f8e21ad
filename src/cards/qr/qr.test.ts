import { expect, it, vi } from 'vitest';
import { keepSecret } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { answering } from '@/journeys/testing';
import { startWithCard } from '../store/testing';
import { consultCardQrCode } from './consultCardQrCode';
import { consultQrCode, payQrCode } from './operations';
import { payByCard, qrPaymentOf } from './pay';
import { TERMINAL_CODE } from './sandbox';

vi.mock('@/journeys/asking/ask', () => ({ ask: vi.fn(async () => true) }));
vi.mock('@/journeys/secret/askSecret', () => ({ askSecret: async () => keepSecret('112233') }));
vi.mock('@/ui-kit/overlays/KovReinforcementAnimation', () => ({
  KovReinforcementAnimation: { show() {}, leave() {}, hide: (_: boolean, then?: () => void) => then?.() },
}));

it("charges a terminal's code to the card once, even if the response is lost", async () => {
  const { bank, gateway, atBank, card, stack, navigation } = await startWithCard();
  const before = atBank.available;
  const read = async () => {
    await consultCardQrCode(TERMINAL_CODE, card, navigation);
    return stack.navigate.mock.lastCall?.[1].paymentData;
  };
  await payByCard(await read(), card, navigation);
  expect(before - atBank.available).toBe(12_990);

  bank.misbehave(payQrCode, 'lost after acting');
  await payByCard(await read(), card, navigation);
  expect(before - atBank.available).toBe(2 * 12_990);
  expect(gateway.sent(payQrCode)).toBe(2);
  expect(stack.replace.mock.calls.map(([name]) => name)).toEqual(['FeedbackFlow', 'FeedbackFlow']);
});

it('asks before it pays again if the code is read again after a lost answer', async () => {
  const { gateway, card, stack, navigation } = await startWithCard();
  const answer = { identificadorTransacao: 'V7', nomeEstabelecimento: 'Livraria', valor: 12.9, quantidadeParcelas: 1 };
  gateway.at(payQrCode, answering(504));
  for (const horaConsulta of ['12:00:01', '12:01:30']) {
    gateway.at(consultQrCode, answering(200, { ...answer, horaConsulta }));
    await consultCardQrCode(TERMINAL_CODE, card, navigation);
    const paymentData = stack.navigate.mock.lastCall?.[1].paymentData;
    expect(qrPaymentOf(paymentData)).toMatchObject({ amount: 1290, payee: 'Livraria' });
    await payByCard(paymentData, card, navigation);
  }
  expect(ask).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ no: 'Pagar R$ 12,90 mesmo assim' }));
  expect(gateway.lastTo(payQrCode)).toMatchObject(answer);
  expect(gateway.sent(payQrCode)).toBe(1);
});

it("reads a terminal's code for an employee who pays with the company's card", async () => {
  const { card, stack, navigation } = await startWithCard('aurora');
  await consultCardQrCode(TERMINAL_CODE, card, navigation);
  expect(stack.navigate.mock.lastCall?.[1].paymentData).toMatchObject({ valor: 129.9 });
});
