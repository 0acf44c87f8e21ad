/*
 * Walks one transfer through the browser, from login to the booked debit. The opening balance is
 * read first and compared at the very end, so the steps form one chain and cannot be reordered.
 * Accessibility is checked on each screen before the step that leaves it.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';

test('a customer makes a transfer to an account they typed, and the amount is debited exactly once', async () => {
  const page = await openBank();
  await logIn(page);
  const before = await balanceOf(page);
  // Exact, because Playwright otherwise accepts a substring, and "Transferir" would also match
  // "Transferir R$ 73,25".
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  await button('Transferir').click();
  await page.getByText('Selecione').click();
  await page.getByText('KOVARA S.A.').click();
  await page.getByRole('textbox', { name: 'Agência com dígito' }).fill('12345');
  await page.getByRole('textbox', { name: 'Conta com dígito' }).fill('331082');
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();

  // The digits are cents: 7325 becomes R$ 73,25 on the button and -7325 in the booking.
  await page.getByRole('textbox', { name: 'Valor' }).fill('7325');
  await page.getByRole('main').getByText('Bento Siqueira Lima e Clara Siqueira Lima', { exact: true }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.keyboard.press('Enter');

  await button('Transferir R$ 73,25').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.keyboard.type('11223344');
  await button('Transferir R$ 73,25').dblclick(); // an impatient finger

  await page.getByRole('heading', { name: 'Transferência enviada' }).waitFor();
  await expectResult(page, 'Transferir R$ 73,25');
  await button('Ver comprovante').click();
  await page.getByText('Quem recebe').waitFor();
  await button('Voltar').click();

  await button('Nova transferência').click();
  // A new transfer must not start with the 331082 typed before.
  expect(await page.getByRole('textbox', { name: 'Conta com dígito' }).inputValue()).toBe('');
  await page.getByRole('tab', { name: 'Recentes' }).click();
  await page.getByRole('button', { name: /^Bento Siqueira Lima e Clara Siqueira Lima Kovara/ }).waitFor();
  // Had the double click booked twice, the change would be -14650.
  await expectBooked(page, before, -7325);
});
