/*
 * Walks through a purchase in the browser and follows the money afterwards. The premium read from
 * the result is compared with the balance noted on entry, so the steps must stay in this order.
 */
import { expect, test } from 'vitest';
import { accessibilityProblems } from '@/e2e/openBank';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';
import { completeLifeQuote, enterInsurances } from '@/e2e/steps/insurances';

test('a customer buys life insurance; it appears in the insurance centre and on the home, and is debited', async () => {
  const keys = await enterInsurances(/^Seguro de vida Simule/);
  const { page, button, field, radio, at, sign, balance } = keys;
  await field('Valor da cobertura').fill('20000000');
  // Waiting for the new price matters, because the button to go on is disabled while a simulation
  // is pending.
  await radio(/^Família.*65,80/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await completeLifeQuote(keys);
  expect(await accessibilityProblems(page)).toEqual([]);
  await button(/^Contratar por 12x R\$\s65,80/).click();
  await sign();
  await at('Seguro de vida contratado');
  const premium = await expectResult(page, 'Contratar por 12x R$ 65,80');

  await button('Ver meus seguros').click();
  await button(/^Seguro de vida Família/).click();
  await page.getByText('1 de 12').waitFor();
  await button(/^Voltar$/).click();
  await at('Meus seguros');
  // The premium is negated because it leaves the account. One instalment is booked, in line with
  // "1 de 12" above.
  await expectBooked(page, balance, -premium);
  await button(/^Seguro de vida Protegido até/).waitFor();
});
