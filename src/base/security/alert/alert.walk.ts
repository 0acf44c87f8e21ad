/*
 * Plays one customer's whole path through the app in a browser, from login to the account
 * statement. The order matters, because each press needs the page that the step before it has
 * opened. The answers given here, "Sim" and "Sim, bloquear", lead to the list of further
 * transactions.
 */
import { test } from 'vitest';
import { declineFinger } from '@/e2e/logIn';
import { openBank } from '@/e2e/openBank';

test('a customer reports a transfer, stops a scheduled one, and opens the statement', async () => {
  const page = await openBank();
  // Several buttons may match a name. Without `last()`, Playwright would refuse to click when the
  // match is ambiguous.
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  await press('ACESSAR SUA CONTA');
  await page.getByRole('textbox', { name: 'Agência' }).fill('1234-5');
  await page.getByRole('textbox', { name: 'Conta' }).fill('33108-2');
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await press('ENTRAR');
  await press(/^Bento/);
  await declineFinger(page);

  await page.getByRole('tab', { name: 'Notificações' }).click();
  await press(/^Avisos/);
  await press(/^Não lida Você reconhece esta transferência/);
  await press('Não reconheço');
  for (const name of [/^Sim.*Inclusive/, 'Sim, bloquear']) {
    await page.getByRole('radio', { name }).click();
    await press('Próximo');
  }
  await press('Conferir outras transações');
  await page.getByRole('checkbox').first().click();
  await press('CONTINUAR');
  await press('Bloquear');
  // "CONTINUAR" is pressed twice. Waiting for this question keeps the second press from coming
  // before the confirmation is shown.
  await page.getByText('Bloquear estas transações?').waitFor();
  await press('CONTINUAR');
  await page.getByText('Transações bloqueadas').waitFor();
  await press('Ver extrato');
  await page.getByRole('heading', { name: 'Extrato' }).waitFor();
});
