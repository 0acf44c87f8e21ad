import { test } from 'vitest';
import { openBank } from '../openBank';

test("the browser's back button goes back one screen at a time, and the same button works again immediately", async () => {
  const page = await openBank();
  const door = page.getByRole('button', { name: 'ACESSAR SUA CONTA' });
  for (const _ of [1, 2]) {
    await door.click();
    await page.getByRole('textbox', { name: 'Agência' }).waitFor();
    await page.goBack();
    await door.waitFor();
  }
});
