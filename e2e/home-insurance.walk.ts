/*
 * Walks through hiring a home insurance and through renewing one. Both tests start with
 * `enterInsurances`, which logs in, notes the balance, opens an entry of the insurance menu and
 * returns helpers bound to that page. Most steps go through `goOnTo`, which waits for the next
 * heading before anything else is pressed. `sign` gives the password and ends in the customer's
 * list of insurances, where both tests look for the result.
 */
import { expect, test } from 'vitest';
import { balanceOf } from './balanceOf';
import { logIn } from './logIn';
import { accessibilityProblems, openBank } from './openBank';

/**
 * `entry` is the name of the button in the insurance menu that leads to the journey.
 */
async function enterInsurances(entry: RegExp) {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const radio = (name: string | RegExp) => page.getByRole('radio', { name }).last();
  const at = (name: string) => page.getByRole('heading', { name }).last().waitFor();
  // Without waiting for the heading, the next click could still hit the screen being left.
  async function goOnTo(heading: string) {
    await button('Avançar').click();
    await at(heading);
  }
  // `result` is the heading that confirms the signature. Only after it appears does this open the
  // list of insurances.
  async function sign(result: string) {
    const password = page.getByRole('textbox', { name: 'Senha de 8 dígitos' });
    await password.fill('11223344');
    await password.press('Enter');
    await at(result);
    await button('Ver meus seguros').click();
  }
  await logIn(page);
  // Read before anything is hired, so that the caller can tell what was charged.
  const balance = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Seguros/).click();
  await button(entry).click();
  return { page, button, radio, at, goOnTo, sign, balance };
}

test('a customer adjusts the covers of a home insurance and hires it, and the account pays the first instalment', async () => {
  const { page, button, radio, goOnTo, sign, balance } = await enterInsurances(/^Seguro residencial/);
  await radio(/^SQS 116/).waitFor();
  await goOnTo('Como é o imóvel?');
  await radio('Apartamento').click();
  await radio('Alvenaria').click();
  await goOnTo('Escolha o seu plano');
  // The plan's price before the change. Switching the cover for damage to others adds R$ 1,20,
  // which makes 222,70.
  await radio(/^Conforto.*221,50/).waitFor();
  await button('Ver e ajustar coberturas').click();
  await page.getByRole('switch', { name: 'Danos a terceiros' }).click();
  await page.getByText(/^R\$\s222,70$/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Confirmar coberturas').click();
  // The plan's option must show the adjusted price too, not just the screen with the covers.
  await radio(/^Conforto.*222,70/).waitFor();
  await goOnTo('De quem é o que será segurado?');
  await goOnTo('Como a seguradora fala com você?');
  await button(/^Celular/).waitFor();
  await goOnTo('Como você quer pagar?');
  // Waits for the instalment that the button for hiring and the balance must repeat.
  await button(/^Parcelamento.*18,65/).waitFor();
  await goOnTo('Confira antes de contratar');
  await page.getByRole('checkbox', { name: /^Li e aceito/ }).click();
  await button(/^Contratar por 12x R\$\s18,65/).click();
  await sign('Seguro residencial contratado');

  await button(/^Seguro residencial Conforto/).waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Início' }).click();
  // One instalment of R$ 18,65 in cents, not the price of all twelve. The home may show the old
  // balance at first, hence the polling.
  await expect.poll(async () => balance - (await balanceOf(page)), { timeout: 10_000 }).toBe(1865);
});

test('a customer renews a home policy that is about to end, on another plan and by card', async () => {
  const { button, radio, at, goOnTo, sign } = await enterInsurances(/^Meus seguros/);
  // The pattern also needs the note that the policy can be renewed, so this depends on the
  // customer having a policy close to its end.
  await button(/^Seguro residencial Apartamento.*Já pode ser renovado/).click();
  await button('Renovar seguro').click();
  await at('Renove antes do fim');
  await radio('Moradia').waitFor();
  await goOnTo('Com qual plano você quer continuar?');
  await radio(/^Essencial/).click();
  await goOnTo('Como você quer pagar?');
  await radio('Cartão de crédito').click();
  // The instalments have to be there before going on; the button that confirms the renewal names
  // the same twelve.
  await button(/^Parcelamento.*12x/).waitFor();
  await goOnTo('Como a seguradora fala com você?');
  await button(/^Celular/).waitFor();
  await goOnTo('O seu seguro renovado');
  await goOnTo('Confirme a renovação');
  await button(/^Renovar por 12x/).click();
  await sign('Seguro residencial renovado');
  // The list must show the plan chosen on the way, now as a policy in force.
  await button(/^Seguro residencial Essencial Vigente de/).waitFor();
});
