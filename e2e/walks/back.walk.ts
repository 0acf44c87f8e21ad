/*
 * Both walks leave a screen with the browser's back button and check where it leads. The first
 * goes twice between the start screen and the login form, the second opens a screen by its link
 * while the customer is logged in.
 */
import { test } from 'vitest';
import { bankAddress } from '../bank';
import { logIn } from '../logIn';
import { openBank } from '../openBank';

test("the browser's back button goes back one screen at a time, and the same button works again immediately", async () => {
  const page = await openBank();
  const door = page.getByRole('button', { name: 'ACESSAR SUA CONTA' });
  // The second round clicks the button right after the return, so one that stays blocked after
  // going back lets the walk time out.
  for (const _ of [1, 2]) {
    await door.click();
    await page.getByRole('textbox', { name: 'Agência' }).waitFor();
    await page.goBack();
    await door.waitFor();
  }
});

test('a link pasted into the address bar of the open app opens its screen, and the back button leads home', async () => {
  const page = await openBank();
  await logIn(page);
  // A goto that changes only the part after # doesn't reload the page, so the app itself has to
  // notice the new address.
  await page.goto(`${bankAddress()}#/${btoa('rn={"opr":"faturas"}')}`);
  await page.getByRole('heading', { name: 'Faturas' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'Pix', exact: true }).waitFor();
});
