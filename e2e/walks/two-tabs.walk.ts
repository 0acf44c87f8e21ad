/*
 * Opens the bank in two tabs of one browser context while a payment waits for its password in the
 * first. The payment must still go through there, and only “Usar nesta aba” in the second tab
 * shuts the first one out. Another account then logs in, and the recorded payment request is sent
 * again to show that it no longer counts.
 */
import type { Request } from 'playwright-core';
import { expect, test } from 'vitest';
import { bankAddress } from '../bank';
import { logIn } from '../logIn';
import { accessibilityProblems, openBank } from '../openBank';
import { balanceOf } from '../steps/balanceOf';

test('a second tab leaves a payment alone until the customer goes on there, and nothing from the first one counts for whoever logs in then', async () => {
  const marina = await openBank();
  await logIn(marina);
  await marina.getByRole('button', { name: 'Pix', exact: true }).click();
  await marina.getByRole('textbox', { name: 'Informe a chave Pix' }).fill('304.482.917-89');
  await marina.keyboard.press('Enter');
  await marina.getByRole('textbox', { name: 'Valor' }).pressSequentially('12050');
  await marina.keyboard.press('Enter');
  const password = marina.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last();
  await password.waitFor();

  const lia = await marina.context().newPage();
  await lia.goto(bankAddress());
  await lia.getByRole('heading', { name: 'O Kov já está aberto em outra aba' }).waitFor();
  expect(await accessibilityProblems(lia)).toEqual([]);

  const orders: Request[] = [];
  // Listens before the button is pressed, so that the request of the payment is there to be
  // repeated later.
  marina.on('request', (request) => request.url().endsWith('/efetiva') && orders.push(request));
  await password.fill('11223344');
  await marina.getByRole('button', { name: 'Enviar R$ 120,50' }).click();
  await marina.getByRole('heading', { name: 'Pix enviado' }).waitFor();

  await lia.getByRole('button', { name: 'Usar nesta aba' }).click();
  await marina.getByRole('heading', { name: 'O Kov foi aberto em outra aba' }).waitFor();
  expect(await marina.getByText('Marina').count()).toBe(0);
  await lia.getByRole('button', { name: 'Outra conta' }).click();
  await logIn(lia, '1234-5', '90817-3');
  const before = await balanceOf(lia);
  // As if the first tab hadn't noticed yet. Everybody's password is the same.
  const late = await lia.context().request.fetch(orders[0]);
  // The context's request shares its cookies with both tabs, so the old order arrives while the
  // other account is logged in. It must be refused and leave that balance as it was.
  expect(late.status()).toBe(401);
  expect(await balanceOf(lia)).toBe(before);
});
