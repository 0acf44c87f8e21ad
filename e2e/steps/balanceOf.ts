import type { Page } from 'playwright-core';

/** In cents, as the home shows it. */
export async function balanceOf(page: Page) {
  const text = await page
    .getByRole('button', { name: /^Saldo disponível.*\d$/ })
    .last()
    .innerText();
  return Number(text.replace(/\D/g, ''));
}
