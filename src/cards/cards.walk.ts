/*
 * Walks through the app in a browser as a customer would: blocks a card in the card centre, finds
 * it blocked on the home as well, and unblocks it again.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { listen } from '@/e2e/steps/listen';

test('a customer blocks and unblocks a card, and the home always shows the same as the card centre', async () => {
  const page = await openBank();
  await logIn(page);
  // Exact matching matters, as a name is otherwise also found inside longer ones: "Bloquear" would
  // match "Bloquear cartão final 9027" too.
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

  await press(/^Kovara Viagem Final 9027/);
  await page.getByRole('heading', { name: 'Fatura', exact: true }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  // Listening begins before the block, so that its announcement isn't missed.
  const hear = await listen(page);
  await press('Bloquear');
  await press('Bloquear cartão final 9027');
  await hear('Cartão bloqueado temporariamente');
  await press('Fechar');
  await page.getByRole('img', { name: 'Kovara Viagem final 9027, Elo, Bloqueado' }).waitFor();
  // Use abroad isn't offered while the card is blocked, and must return after unblocking.
  expect(await page.getByRole('button', { name: /^Uso no exterior/ }).count()).toBe(0);

  await press('Voltar');
  await press(/^Kovara Viagem Final 9027 · Bloqueado/);
  await press('Desbloquear');
  await page.getByText('Cartão desbloqueado').waitFor();
  await press('OK');
  await page.getByRole('button', { name: /^Uso no exterior/ }).waitFor();
});
