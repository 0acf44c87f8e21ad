/*
 * Quotes a life insurance, answers the questions about health and profession, hires it with the
 * password, and then looks for it in three places: the list of insurances, the balance and the
 * home. The steps follow the app's own order, and `goOnTo` confirms each new screen by its
 * heading. The price seen in the quote, R$ 65,80, must come back on the button for hiring and as
 * the amount taken from the account.
 */
import { expect, test } from 'vitest';
import { balanceOf } from './balanceOf';
import { logIn } from './logIn';
import { accessibilityProblems, openBank } from './openBank';

test('a customer quotes life insurance and hires it; it stands in the central and on the home, and the account has paid', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const field = (name: string | RegExp) => page.getByRole('textbox', { name }).last();
  const radio = (name: string | RegExp) => page.getByRole('radio', { name });
  const at = (name: string) => page.getByRole('heading', { name }).last().waitFor();
  // Presses the button and waits for the next screen's heading, so that later clicks don't land on
  // the screen before.
  async function goOnTo(heading: string) {
    await button('Avançar').click();
    await at(heading);
  }
  await logIn(page);
  // The balance before hiring, in cents. The check at the end subtracts the new one from it.
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Seguros/).click();
  await button(/^Seguro de vida Simule/).click();
  await field('Valor da cobertura').fill('20000000');
  // Waits until the plan shows its price for the cover just entered.
  await radio(/^Família.*65,80/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await goOnTo('Coberturas e assistências');
  await goOnTo('Você possui ou possuiu alguma doença?');
  await page.getByRole('checkbox', { name: 'Nenhuma' }).click();
  await goOnTo('Mais um pouco sobre a sua saúde');
  // The same answer exists once for each question, so the first and the last match belong to
  // different questions.
  await radio('Não').first().click();
  await radio('Não').last().click();
  await goOnTo('Está tudo certo?');
  await button('Enviar declaração').click();
  await button(/^Profissão/).click();
  await page.getByText('Comerciante').click();
  await goOnTo('Quem vai receber o seguro?');
  await goOnTo('Como a seguradora fala com você?');
  // Waits for the contact details to be filled in before going on.
  await button(/^Telefone/).waitFor();
  await goOnTo('Como você quer pagar?');
  await button(/^Parcelamento/).waitFor();
  await goOnTo('Qual é o melhor dia para o débito?');
  await radio('Dia 10').click();
  await goOnTo('Confira antes de contratar');
  await page.getByRole('checkbox', { name: /^Li e aceito/ }).click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button(/^Contratar por 12x R\$\s65,80/).click();
  await field('Senha de 8 dígitos').fill('11223344');
  await field('Senha de 8 dígitos').press('Enter');

  await button('Ver meus seguros').click();
  await button(/^Seguro de vida Família/).click();
  await page.getByText('1 de 12').waitFor();
  // The pattern is anchored at both ends, so a longer name that merely contains this word doesn't
  // match.
  await button(/^Voltar$/).click();
  await at('Meus seguros');
  await page.goBack();
  await page.getByRole('tab', { name: 'Início' }).click();
  // One instalment of R$ 65,80 is 6580 cents. The polling gives the home up to ten seconds to show
  // the new balance.
  await expect.poll(async () => before - (await balanceOf(page)), { timeout: 10_000 }).toBe(6580);
  await button(/^Seguro de vida Protegido até/).waitFor();
});
