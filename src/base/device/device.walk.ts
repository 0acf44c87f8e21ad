import { test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { openBank } from '@/e2e/openBank';

/**
 * The app reads the phone's identity a second after its start, and only then releases the phone by itself. Nobody logs in as quickly
 * as a walk, least of all on a phone that knows the scripts already. So this one takes a new phone, and waits.
 */
async function logInSlowly() {
  const page = await openBank({});
  await page.waitForResponse(/ServicoParametros/);
  await page.waitForTimeout(1000);
  await logIn(page, '3021-X', '12009-X');
  return page;
}

// This must be the first test, because the next one releases the phone.
test("a customer who starts releasing the phone on the home isn't asked again", async () => {
  const page = await logInSlowly();
  await page.getByRole('button', { name: /^liberar/i }).click();
  await page.getByText('Como você quer liberar este celular?').waitFor();
});

test('a customer releases a new phone by SMS', async () => {
  const page = await logInSlowly();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press('Segurança');
  await press(/^Este telefone/);
  await press('Liberar este celular');
  await press(/^Código por SMS/);
  await press('Enviar código');

  const code = page.getByRole('textbox', { name: 'Código recebido' });
  await code.fill('000000');
  await page.getByText('Código incorreto').waitFor();
  await code.fill('112233');
  await page.getByText('Pronto, seu telefone já está liberado!').waitFor();
  await press('CONTINUAR');
  await page.getByText('Em carência').waitFor();
});
