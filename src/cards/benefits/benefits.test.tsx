/*
 * Drives the benefits screen against the simulated bank: each test logs in as marina, opens
 * LumenoBenefits for her card and checks what the customer can read or copy. The first changes the
 * bank's records before opening the screen, the second replaces one gateway answer, and the third
 * uses the sandbox as it is.
 */
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';
import { requestAnnuityZero } from './operations';

prepareCards();

test.each([
  [149_999, /^Faltam R\$.0,01 em compras/],
  [150_000, 'Com suas compras, esta fatura vem sem anuidade'],
])('with purchases of %i cents on the open invoice the annuity says: %s', async (amount, text) => {
  const { card } = await logInWithCard('marina');
  // Earlier purchases and payments are cleared, so that the charge below alone decides the result:
  // 149_999 cents leaves one cent to spend, 150_000 reaches the limit.
  Object.assign(card, { purchases: [], payments: [] });
  sandbox.bank.charge({ card, amount, description: 'Livraria' });
  await openCards('LumenoBenefits', { cardAccountNumber: card.id });
  await see('R$ 24,90 por mês');
  await see(text);
});

test("an annuity that the bank doesn't tell isn't called free", async () => {
  const { card } = await logInWithCard('marina');
  // The answer lacks valorParcelaAnuidade, so the price must appear as a dash and not as zero.
  gateway.at(requestAnnuityZero, answering(200, { valorLimiteIsencao: 1500 }));
  await openCards('LumenoBenefits', { cardAccountNumber: card.id });
  await see('— por mês');
});

test("a coupon's code is copied", async () => {
  const { card } = await logInWithCard('marina');
  await openCards('LumenoBenefits', { cardAccountNumber: card.id });
  await press('Meus cupons');
  await see('R$ 20,00 no mercado');
  await press('Copiar cupom 4020');
  await see('Cupom copiado');
  expect(await sandbox.phone.KovRNClipboard.getString()).toBe('4020');
});
