/*
 * Drives the bank app from login to a signed transfer of EUR 100,00 to a person in Germany, then
 * checks that the balance fell by exactly the total on the send button. All steps share one page
 * and depend on their order, because each screen is reached from the one before. The waits for a
 * text hold the test until the next screen has it.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

/**
 * Drops everything but the digits, so "Enviar R$ 612,34" becomes 61234. The text must hold a
 * single amount with two decimals, as further digits would be joined to it.
 */
const centsIn = (text: string) => Number(text.replace(/\D/g, ''));

test('a customer sends money abroad and pays exactly what the confirmation said', async () => {
  const page = await openBank();
  const shown = { visible: true };
  // Several visible elements can match a name. Without last(), Playwright would refuse to click an
  // ambiguous match.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter(shown).last();
  const field = (name: string | RegExp) => page.getByRole('textbox', { name }).filter(shown).last();
  const text = (words: string | RegExp) => page.getByText(words).filter(shown).last();

  await logIn(page);
  const before = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Câmbio e exterior/).click();
  await button(/^Central de câmbio/).click();
  await text('Dólar americano hoje').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await button(/^Enviar remessas/).click();
  await button(/^Para outra pessoa ou empresa/).click();
  await button(/^Moeda/).click();
  await page.getByRole('radio', { name: /^Euro/ }).click();
  await page.getByRole('radio', { name: 'Presente ou doação' }).click();
  await button('Continuar').click();
  await page.getByRole('button', { name: 'Em EUR' }).click();
  // The field takes its digits as cents: 10000 has to appear as EUR 100,00 in the confirmation
  // below.
  await field('Valor em EUR').fill('10000');
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.keyboard.press('Enter');

  await button(/^País de destino/).click();
  await page.getByRole('radio', { name: 'Alemanha' }).click();
  await button('Continuar').click();
  await page.getByRole('radio', { name: 'Uma pessoa' }).click();
  await field(/^Nome completo/).fill('Greta Lindner');
  await field('Endereço').fill('Lindenweg 8');
  await field('Cidade').fill('Bremen');
  await button('Continuar').click();
  await field('IBAN').fill('DE89 3704 0044 0532 0130 01'); // the last digit is wrong
  // Moving the focus away from the IBAN brings up its error before the form is submitted.
  await field(/^Código SWIFT/).focus();
  await text(/^Confira o IBAN/).waitFor();
  await field('IBAN').fill('DE89 3704 0044 0532 0130 00');
  await button('Continuar').click();

  await text('Para Greta Lindner').waitFor();
  await text('EUR 100,00').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  const send = button(/^Enviar R\$/);
  // Read before the click, while the button with the total is still on the screen.
  const total = centsIn(await send.innerText());
  await send.click();
  await field('Senha de 8 dígitos').fill('11223344');
  await field('Senha de 8 dígitos').press('Enter');

  await text('Remessa a caminho').waitFor();
  await button('Acompanhar remessa').click();
  await button(/^Greta Lindner/).waitFor();
  await button('Voltar').click();
  await button('Voltar').click();
  await page.getByRole('tab', { name: 'Início' }).click();
  // Polls because the new balance may not be there at once. Both sides are in cents.
  await expect.poll(async () => before - (await balanceOf(page))).toBe(total);
});
