/*
 * Walks through the running app in a browser. The first walk brings money from another bank,
 * authorises it in the page that the app opens, and compares the balance before and after. The
 * second only follows the loan menus to the page for sharing data.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

test('money arrives from another bank after the customer has authorised it there', async () => {
  const page = await openBank();
  // More than one screen can hold a matching button, and Playwright refuses to click on several
  // matches, so the last visible one is taken.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  async function see(heading: string) {
    await page.getByRole('heading', { name: heading }).filter({ visible: true }).waitFor();
    expect(await accessibilityProblems(page)).toEqual([]);
  }
  await logIn(page);
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Transferências/).click();
  await button(/^Trazer dinheiro/).click();
  await button('Banco Aroeira').click();
  await see('Quanto você quer trazer?');
  await page.getByRole('textbox', { name: 'Valor da transferência' }).fill('12345');
  await button('Continuar').click();
  await button('Transferir R$ 123,45').dblclick(); // an impatient customer
  await see('Complete a transferência na instituição de débito escolhida.');

  // Waiting for the new page starts before the click. Otherwise the page could open before
  // anything listens for it.
  const [institution] = await Promise.all([page.context().waitForEvent('page'), button('Ir para Banco Aroeira').click()]);
  await institution.getByRole('button', { name: 'Autorizar pagamento' }).click();
  await see('Transferência concluída');
  await button('Fechar').click();
  // Polls because the balance on the page may lag behind the status. The typed 12345 are cents, so
  // exactly R$ 123,45 must be added.
  await expect.poll(() => balanceOf(page)).toBe(before + 12_345);
});

test('the data of other banks can be shared on the page to which the portability of loans leads', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Empréstimos/).click();
  await button(/^Contratar empréstimo/).click();
  await button(/^Portabilidade/).click();
  for (const next of ['Avançar', 'Avançar', 'Começar', 'Simular com Open Banking']) await button(next).click();
  await button('COMPARTILHAR').click();
  await page.getByRole('heading', { name: 'De qual banco você quer trazer os dados?' }).waitFor();
});
