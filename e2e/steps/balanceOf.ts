import type { Page } from 'playwright-core';

/** The balance on the home, in cents. */
export async function balanceOf(page: Page) {
  const text = await page
    .getByRole('button', { name: /^Saldo disponível.*\d$/ })
    .last()
    .innerText();
  return Number(text.replace(/\D/g, ''));
}
