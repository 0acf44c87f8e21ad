/*
 * Buys one dental plan from start to end in the browser: a monthly plan, one dependant, a debit
 * day and the signature. It then follows the money. Each step relies on the page that the former
 * one reached, so their order matters. The balance comes from entering the insurances, before the
 * purchase, and is compared again at the end.
 */
import { expect, test } from 'vitest';
import { accessibilityProblems } from '@/e2e/openBank';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';
import { enterInsurances } from '@/e2e/steps/insurances';

test('a customer buys a dental plan with a dependant; it appears in the insurance centre and on the home, and is debited', async () => {
  const { page, button, field, radio, at, goOnTo, sign, balance } = await enterInsurances(/^Plano dental/);
  await radio(/^Cuidado Essencial/).click();
  await button('Urgência 24 horas').click();
  await button('Voltar').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await goOnTo('Quem vai usar o plano?');

  await button('Adicionar dependente').click();
  await field('Nome completo').fill('Clara Duarte Alves');
  await field('CPF').fill('935.411.347-80');
  await field('Data de nascimento').fill('10/05/2015');
  await radio('Feminino').click();
  await field('Nome da mãe').fill('Marina Duarte Alves');
  await button('Salvar').click();
  // Waiting for the new row keeps the next step from starting while the dependant is still being
  // saved.
  await button(/^Clara Duarte Alves/).waitFor();
  await goOnTo('Como falamos com quem paga?');
  await button(/^Endereço/).waitFor();
  await goOnTo('Como você quer pagar?');
  // The customer and one dependant pay 29,90 each, so priceFor gives 2 × 29,90 = 59,80.
  await radio(/^Mensal.*59,80/).waitFor();
  await radio('Dia 10').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await goOnTo('Confira antes de contratar');
  await page.getByRole('checkbox', { name: /^Li e aceito/ }).click();
  await button(/^Contratar por R\$\s59,80 ao mês/).click();
  await sign();

  await at('Plano dental contratado');
  const premium = await expectResult(page, 'Contratar por R$ 59,80 ao mês');
  await button('Ver meus seguros').click();
  await button(/^Plano dental Cuidado Essencial/).click();
  await page.getByText('1 de 12').waitFor();
  await button(/^Voltar$/).click();
  await at('Meus seguros');
  // The premium is negated because it leaves the account.
  await expectBooked(page, balance, -premium);
  await button(/^Plano dental Começa em/).waitFor();
});
