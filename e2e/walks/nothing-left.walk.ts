import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { MESSAGES_PATH } from '../../sandbox/hosts';
import { logIn } from '../logIn';
import { PASSWORDS } from '../steps/leftBehind';
import { goBackTo, openMenu, rowOf } from '../steps/openMenu';

/** The sample cards' code appears in many other texts, so hers gets a unique one. */
const CARD_CODE = 'cvv-907';
const giveCardCode = (page: Page) =>
  page.route(/cartao\/virtual\/consultar/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('"123"', `"${CARD_CODE}"`) });
  });

// She visits every area, which takes long on a busy machine.
vi.setConfig({ testTimeout: 240_000 });

test("after a visit to every area, a payment and a logout, none of the customer's data is left", async (context) => {
  const phone = await openMenu('person', context, giveCardCode);
  const { page, groups, read, settle, leave } = phone;
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  const field = (name: string) => page.getByRole('textbox', { name });

  for (const group of groups) {
    const menu = await read();
    await rowOf(page, group).click();
    const list = await settle(menu);
    const [entry] = group.subitemDeMenu ?? [];
    await rowOf(page, entry).click();
    await settle(list);
    expect(await goBackTo(phone, list), group.texto).toBe(true);
    await page.goBack();
    await settle(list);
  }

  await page.getByRole('tab', { name: 'Início' }).click();
  await press(/^Kovara Viagem Final 9027/);
  await press('Cartão virtual');
  await field('Senha de 6 dígitos').fill('112233');
  await press('AVANÇAR');
  await page.getByText(CARD_CODE).waitFor();
  await page.goBack();
  await page.goBack();
  // The phone keeps the bank's messages outside of the app. The simulated one has them in the page, also the one about this payment.
  await page.route(`**${MESSAGES_PATH}*`, (route) => route.abort());
  await press('Pix');
  await field('Informe a chave Pix').fill('304.482.917-89');
  await page.keyboard.press('Enter');
  await field('Valor').fill('13761');
  await page.keyboard.press('Enter');
  await field('Senha de 8 dígitos').fill('11223344');
  await press('Enviar R$ 137,61');
  await page.getByRole('heading', { name: 'Pix enviado' }).waitFor();
  await press('Sair da área pix');

  // Her name may stay, because the login offers her account. Her passwords, her card's code, and whom and how much she has paid
  // must be gone.
  const { left, inMemory } = await leave(new RegExp(`${PASSWORDS.source}|cvv-907|304\\.?482\\.?917|137,61`));
  expect(left, left.join('\n')).toEqual([]);
  expect(inMemory).toContain('Marina Duarte Alves');

  await press('Outra conta');
  await logIn(page, '3021-X', '12009-X');
  await settle();
  expect(await read()).not.toMatch(/Marina/);
});
