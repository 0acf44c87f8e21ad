/*
 * Two browser walks go through home insurance from start to finish: one buys a policy with
 * adjusted coverage, the other renews an existing one with a different plan and card payment. Each
 * takes its helpers from `enterInsurances`, moves screen by screen in the order a customer meets
 * them, and signs before looking at the result. The purchase also follows the money, comparing the
 * account with the balance taken on entry.
 */
import { expect, test } from 'vitest';
import { accessibilityProblems } from '@/e2e/openBank';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';
import { enterInsurances } from '@/e2e/steps/insurances';

test('a customer chooses the coverage of a home insurance, buys it, and pays the first instalment', async () => {
  const { page, button, radio, at, goOnTo, sign, balance } = await enterInsurances(/^Seguro residencial/);
  // Her home is already insured.
  await radio(/^Avenida Paulista/).click();
  await goOnTo('Como é o imóvel?');
  await radio('Apartamento').click();
  await radio('Alvenaria').click();
  await goOnTo('Escolha o seu plano');
  // The price before any change, as the reference for the switch below, which raises it by 1,20 to
  // 222,72.
  await radio(/^Conforto.*221,52/).waitFor();
  await button('Ver e ajustar coberturas').click();
  await page.getByRole('switch', { name: 'Danos a terceiros' }).click();
  // The anchors demand exactly this amount, and `\s` also matches a no-break space between symbol
  // and number.
  await page.getByText(/^R\$\s222,72$/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Confirmar coberturas').click();
  await radio(/^Conforto.*222,72/).waitFor();
  await goOnTo('De quem é o que será segurado?');
  await goOnTo('Como a seguradora fala com você?');
  await button(/^Celular/).waitFor();
  await goOnTo('Como você quer pagar?');
  // 222,72 in 12 instalments is 18,56 each, so this also shows that the adjusted coverage reached
  // the payment step.
  await button(/^Parcelamento.*18,56/).waitFor();
  await goOnTo('Confira antes de contratar');
  await page.getByRole('checkbox', { name: /^Li e aceito/ }).click();
  await button(/^Contratar por 12x R\$\s18,56/).click();
  await sign();
  await at('Seguro residencial contratado');
  const premium = await expectResult(page, 'Contratar por 12x R$ 18,56');
  await button('Ver meus seguros').click();

  await button(/^Seguro residencial Conforto/).waitFor();
  // The result screen's amount is negated because the payment leaves the account.
  await expectBooked(page, balance, -premium);
});

test('a customer renews a home policy that is about to end, with another plan and by card', async () => {
  const { button, radio, at, goOnTo, sign } = await enterInsurances(/^Meus seguros/);
  await button(/^Seguro residencial Apartamento.*Já pode ser renovado/).click();
  await button('Renovar seguro').click();
  await at('Renove antes do fim');
  await radio('Moradia').waitFor();
  await goOnTo('Com qual plano você quer continuar?');
  await radio(/^Essencial/).click();
  await goOnTo('Como você quer pagar?');
  await radio('Cartão de crédito').click();
  await button(/^Parcelamento.*12x/).waitFor();
  await goOnTo('Como a seguradora fala com você?');
  await button(/^Celular/).waitFor();
  await goOnTo('O seu seguro renovado');
  await goOnTo('Confirme a renovação');
  await button(/^Renovar por 12x/).click();
  await sign();
  await at('Seguro residencial renovado');
  await button('Ver meus seguros').click();
  await button(/^Seguro residencial Essencial Vale de/).waitFor();
});
