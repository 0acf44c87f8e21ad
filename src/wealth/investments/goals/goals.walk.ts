/*
 * Walks through saving for a goal and redeeming part of it in the running app, then compares the
 * account with the balance read at the start. The steps build on each other: the balance must be
 * read before saving, and the result of the redemption is kept because the final check needs it.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { saveForJourney } from '@/e2e/steps/dealings';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';
import { listen } from '@/e2e/steps/listen';

test('a customer saves for a goal and withdraws part of it, and the account shows the difference', async () => {
  const page = await openBank();
  // The last match is taken, so a name that occurs more than once on the page doesn't make the
  // locator ambiguous.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const field = (name: string | RegExp) => page.getByRole('textbox', { name }).last();
  async function sign(name: RegExp) {
    await button(name).click();
    await field('Senha de 8 dígitos').fill('11223344');
    await field('Senha de 8 dígitos').press('Enter');
  }
  await logIn(page);
  const before = await balanceOf(page);

  await saveForJourney({ page });
  await button('Ver meus objetivos').click();
  await button(/^Viagem/).click();
  await button(/^Resgatar$/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  const hear = await listen(page);
  await button(/^Resgatar$/).click();
  // Digits count as cents: 15000 becomes the R$ 150,00 that the button to sign names.
  await field('CDB Liquidez Diária').fill('15000');
  await button(/^Continuar$/).click();
  await sign(/^Resgatar R\$\s150,00/);
  await hear('Resgate solicitado');
  const redeemed = await expectResult(page, 'Resgatar R$ 150,00');
  await button('Voltar ao objetivo').click();
  await page.getByText('10%').filter({ visible: true }).last().waitFor();

  await expectBooked(page, before - 100_000, redeemed);
});
