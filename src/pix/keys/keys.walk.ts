/*
 * Walks through the life of one key in a real browser, from the menu to the deleted keys, and
 * checks accessibility at the main headings on the way.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

test('a customer registers a phone number as a Pix key with password and code, finds it, and deletes it', async () => {
  const page = await openBank();
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  const sign = async () => {
    await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
    await page.keyboard.press('Enter');
  };
  const see = async (heading: string) => {
    await page.getByRole('heading', { name: heading }).waitFor();
    expect(await accessibilityProblems(page)).toEqual([]);
  };
  // The gap in the pattern leaves room for whatever separates the two halves of the number on
  // display.
  const phone = (state: string) => page.getByRole('button', { name: new RegExp(`99123.*4567 Celular • ${state}`) });
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press('Pix');
  await press(/^Minhas chaves/);

  await press('Cadastrar chave');
  // Picks the savings account on purpose, so that the key's details can later prove that the
  // choice was kept.
  await page.getByRole('radio', { name: /^Poupança/ }).click();
  await press('Continuar');
  await page.getByRole('radio', { name: /Celular/ }).click();
  await see('Qual chave você quer cadastrar?');
  await press('Continuar');
  await sign();

  const code = page.getByRole('textbox', { name: 'Código recebido' });
  // A wrong code first: the field must stay usable, and the right code then completes the same
  // registration.
  await code.fill('999999');
  await page.getByText(/Código incorreto/).waitFor();
  await code.fill('112233');
  await see('Chave Pix cadastrada');
  await press('Fechar');

  await phone('Chave ativa').click();
  await see('Chave ativa');
  await page.getByRole('button', { name: /^Poupança .*Alterar a conta/ }).waitFor();
  await press('Excluir chave');
  await see('Excluir esta chave?');
  await press('Excluir chave');
  await sign();

  await press(/^Chaves excluídas/);
  await phone('Chave excluída').waitFor();
  await page.goBack();
  await see('Minhas chaves Pix');
  // `count` doesn't wait, so this is only meaningful after the list's heading has appeared.
  expect(await phone('Chave ativa').count()).toBe(0);
});
