/*
 * Walks through the bank as a customer abroad, on one page that keeps its state between steps: the
 * language chosen in the settings must still hold on the home and in the account's activity.
 */
import { expect, test } from 'vitest';
import { logInAs } from './logIn';
import { accessibilityProblems, openBank } from './openBank';

test('a customer abroad changes the language and sees the activity of an account', async () => {
  const page = await openBank();
  await logInAs.abroad(page);
  const button = (name: string | RegExp) => page.getByRole('button', { name });

  // These names are Portuguese because the language only changes with the radio button below.
  await button('Configurações').click();
  await button('Trocar idioma').click();
  await page.getByRole('radio', { name: 'English' }).click();
  await page.getByRole('heading', { name: 'Change language' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Back').click();
  await button('Back').click();

  // The other account, from the home, which speaks English too.
  await page.getByText('Hello, Helena').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByText('Change account').click();
  await button(/^Kov New York/).click();
  await button(/^Available balance/).click();
  await page.getByRole('heading', { name: 'Balance and activity' }).waitFor();
  // A locator that matches several elements makes waitFor fail, so hidden ones are filtered out
  // and the first is taken.
  await page.getByText('41275-0').filter({ visible: true }).first().waitFor();
  await page.getByText('Corner Books').filter({ visible: true }).first().waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
});
