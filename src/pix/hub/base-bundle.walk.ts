/*
 * Walks through the Pix area in a browser, from the introduction over a past payment and the
 * limits to a new payment. Each step starts on the screen where the previous one ended, so their
 * order can't be changed freely.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

test("the base bundle's Pix area works in its own way, and a payment ends outside it", async () => {
  const page = await openBank();
  // With last(), the match that comes latest in the document is pressed, where Playwright would
  // otherwise fail on several. It ignores exact for regular expressions.
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  const see = (name: string | RegExp) => page.getByRole('heading', { name, exact: true }).waitFor();
  await logIn(page);
  // Must be read before the payment, as the final check subtracts 1234 from it.
  const before = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press('Transferências');
  await press(/^Pix e cobranças/);

  await press('Saiba mais sobre o Pix');
  // Closes the welcome sheet, which the question mark opens if the profile has isFirstForm.
  await press('OK');
  await press(/Alice Análise.*Em processamento/);
  await see(/^status$/i);
  expect(await accessibilityProblems(page)).toEqual([]);
  await press('Voltar');

  await press(/^Meus limites Pix/);
  await press(/^Horário noturno/);
  await see('Você escolhe quando a noite começa');
  await press('ENTENDI');
  await press('Voltar');
  await see('Meus limites Pix');
  await press('Voltar');

  await press('Paulo');
  await page.getByRole('textbox', { name: 'Valor' }).pressSequentially('1234');
  await press('Continuar');
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.keyboard.press('Enter');
  await see('Resumo do pagamento');
  await page.getByText('Pago em').waitFor();
  await press('Fechar');
  await press('Voltar');
  await page.getByRole('tab', { name: 'Início' }).click();
  // Polls, because the new balance may appear some time after the tab has opened.
  await expect.poll(() => balanceOf(page)).toBe(before - 1234);
});
