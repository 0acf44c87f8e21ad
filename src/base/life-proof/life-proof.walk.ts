import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { openBank } from '@/e2e/openBank';

/** Uses a screenshot instead of a photograph. */
async function photograph(page: Page, start: () => Promise<void>) {
  const buffer = await page.screenshot();
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), start()]);
  await chooser.setFiles({ name: 'foto.png', mimeType: 'image/png', buffer });
}

test('a customer proves with a selfie and a document that they are alive', async () => {
  const page = await openBank();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press('Meu cadastro');
  await press(/^Prova de vida/);
  await photograph(page, () => press('Tirar selfie'));
  await press('Continuar');

  await press(/^Tipo de documento/);
  await page.getByText('Carteira de motorista (CNH)').click();
  for (const [place, side] of [/^Frente/, /^Verso/].entries()) {
    await press(side);
    await photograph(page, () => press('Escolher da galeria'));
    await press('Usar Essa');
    await expect.poll(() => page.getByText('Toque para ver ou trocar').count()).toBe(place + 1);
  }
  await press('Enviar documento');
  await page.getByText('Prova de vida enviada').waitFor();
});
