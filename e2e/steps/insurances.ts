/*
 * Walks a logged-in customer through buying an insurance. `enterInsurances` opens the app, notes
 * the balance and picks an entry from the menu, then hands out the shortcuts of `salesKeys` bound
 * to that page. `completeLifeQuote` takes these once a plan is chosen and stops before the
 * purchase, so the caller presses the final button and signs.
 */
import type { Page } from 'playwright-core';
import { logIn } from '../logIn';
import { openBank } from '../openBank';
import { balanceOf } from './balanceOf';

/** Shortcuts for walks through the insurance sales. */
export function salesKeys(page: Page) {
  const find = (role: 'button' | 'textbox' | 'radio' | 'heading') => (name: string | RegExp) =>
    page.getByRole(role, { name }).last();
  const [button, field, radio, heading] = [find('button'), find('textbox'), find('radio'), find('heading')];
  const at = (title: string) => heading(title).waitFor();
  return {
    page,
    button,
    field,
    radio,
    at,
    // Waiting for the next heading keeps the following step from acting on the screen that is
    // being left.
    async goOnTo(title: string) {
      await button('Avançar').click();
      await at(title);
    },
    async sign(password = '11223344') {
      await field('Senha de 8 dígitos').fill(password);
      await field('Senha de 8 dígitos').press('Enter');
    },
  };
}

/** Logs in and opens one of the insurances in the menu. */
export async function enterInsurances(entry: RegExp) {
  const page = await openBank();
  const keys = salesKeys(page);
  await logIn(page);
  // Read before the menu opens and before anything is bought, so it can serve as `before` in
  // `followPayment`.
  const balance = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await keys.button(/^Seguros/).click();
  await keys.button(entry).click();
  return { ...keys, balance };
}

/** Continues from the chosen plan of a life insurance to the button that buys it. */
export async function completeLifeQuote({ page, button, radio, goOnTo }: ReturnType<typeof salesKeys>) {
  await goOnTo('Coberturas e assistências');
  await goOnTo('Você possui ou possuiu alguma doença?');
  await page.getByRole('checkbox', { name: 'Nenhuma' }).click();
  await goOnTo('Mais um pouco sobre a sua saúde');
  // `first()` and the `last()` inside `radio` reach two different questions with the same answer.
  // A third one between them would stay unanswered.
  await page.getByRole('radio', { name: 'Não' }).first().click();
  await radio('Não').click();
  await goOnTo('Está tudo certo?');
  await button('Enviar declaração').click();
  await button(/^Profissão/).click();
  await page.getByText('Comerciante').click();
  await goOnTo('Quem vai receber o seguro?');
  await goOnTo('Como a seguradora fala com você?');
  // Nothing is changed here. The row only has to be there before the walk goes on.
  await button(/^Telefone/).waitFor();
  await goOnTo('Como você quer pagar?');
  await button(/^Parcelamento/).waitFor();
  await goOnTo('Qual é o melhor dia para o débito?');
  await radio('Dia 10').click();
  await goOnTo('Confira antes de contratar');
  await page.getByRole('checkbox', { name: /^Li e aceito/ }).click();
}
