/*
 * Walks through a whole request for an advance in a browser, from login to the money on the
 * account. The test reads the balance, goes through the steps of the request form, signs with the
 * password and then waits for the bank to decide. Only the difference between the two balances is
 * checked, so the account may start with any amount. Accessibility is checked on the first screen
 * and on the summary.
 */
import { expect, test } from 'vitest';
import { logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

/**
 * Any valid image will do as the prescription, so one tiny PNG in memory saves a fixture on disk.
 */
const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

test('an employee requests an advance for glasses and receives the money', async () => {
  const page = await openBank();
  // Several visible elements can match a name. The last one in document order is taken, because
  // Playwright refuses to click on an ambiguous match.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  const field = (name: string | RegExp) => page.getByRole('textbox', { name }).filter({ visible: true }).last();
  const at = (name: string) => page.getByRole('heading', { name }).filter({ visible: true }).last().waitFor();
  // Waiting for the next heading keeps the following action from running on the screen that is
  // being left.
  async function goOnTo(heading: string) {
    await button('Continuar').click();
    await at(heading);
  }
  // The day must match exactly, otherwise 1 would also find 10 or 21. Only the day is chosen, so
  // the picker has to open on the right month.
  async function pick(label: RegExp, day: number) {
    await button(label).click();
    await page.getByText(String(day), { exact: true }).filter({ visible: true }).last().click();
    await button('Confirmar').click();
  }
  await logInAs.employee(page);
  // Must be read before the request, since the last line compares with it.
  const before = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button('Para funcionários').click();
  await button(/^Assistência financeira/).click();
  await at('Assistência financeira');
  expect(await accessibilityProblems(page)).toEqual([]);

  await button('Pedir adiantamento').click();
  await button(/^Óculos e lentes/).click();
  // The digits are cents: 90000 becomes the R$ 900,00 on the button that sends the request.
  await field('Valor do adiantamento').fill('90000');
  await page.getByText('Margem consignável').waitFor();
  await goOnTo('Em quantas parcelas?');
  await page.getByRole('radio', { name: /^3 parcelas/ }).click();
  await goOnTo('Para quem é?');
  await page.getByRole('radio', { name: /^Davi/ }).click();
  await goOnTo('Quando é o tratamento?');
  // Start, end and document all use the same day, so the treatment doesn't end before it starts.
  const today = new Date().getDate();
  await pick(/^Começa em/, today);
  await pick(/^Termina em/, today);
  await goOnTo('Quem é o médico?');
  await field('Número do CRM').fill('51234');
  await button(/^Estado do CRM/).click();
  await page.getByText('DF', { exact: true }).filter({ visible: true }).last().click();
  await goOnTo('Envie a receita médica');
  await button(/^Receita médica/).click();
  // The wait is set up together with the click, because the event could be missed if the listening
  // began only afterwards.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('Escolher da galeria').click()]);
  await chooser.setFiles({ name: 'receita.png', mimeType: 'image/png', buffer: PIXEL });
  await button(/^Usar essa$/i).click();
  await at('Qual é a data do documento?');
  await pick(/^Data do documento/, today);
  await goOnTo('Envie a receita médica');
  await goOnTo('Comprovantes de pagamento');
  await button('Enviar depois').click();
  await at('Confira seu pedido');
  expect(await accessibilityProblems(page)).toEqual([]);
  // The \s also matches a non-breaking space between the currency sign and the amount.
  await button(/^Pedir R\$\s900,00/).click();
  await field('Senha de 8 dígitos').fill('11223344');
  await field('Senha de 8 dígitos').press('Enter');
  await button('Ver meus pedidos').click();
  // The line must be seen in this state first. Otherwise the wait for it to disappear would
  // succeed at once on a list that hasn't loaded yet.
  await button(/^Óculos e lentes.*Em análise/).waitFor();
  await button(/^Óculos e lentes.*Em análise/).waitFor({ state: 'hidden', timeout: 40_000 });
  await button(/^Voltar$/).click();
  await page.goBack();
  await page.getByRole('tab', { name: 'Início' }).click();
  // The balance may lag behind the decision, so it is read repeatedly for up to ten seconds. The
  // difference is in cents, 90 000 for R$ 900,00.
  await expect.poll(async () => (await balanceOf(page)) - before, { timeout: 10_000 }).toBe(90_000);
});
