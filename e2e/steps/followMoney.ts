import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { balanceOf } from './balanceOf';
import { backToTabs, openFromMenu } from './dealings';

const shown = { visible: true };
const AMOUNT = /−?\s*R\$\s*[\d.]+,\d\d/g;

/** All amounts in a text, in cents. Those with a minus are negative. */
const amountsIn = (text: string) =>
  [...text.matchAll(AMOUNT)].map(([amount]) => Number(amount.replace(/\D/g, '')) * (amount.startsWith('−') ? -1 : 1));

/** Whether the change appears as one entry or as several consecutive ones: an investment may be split between products. */
const lists = (amounts: number[], change: number) =>
  amounts.some((_, first) => amounts.some((_, last) => sum(amounts.slice(first, last + 1)) === change));
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

interface Options {
  /** Shown if the amounts differ. */
  message?: string;
  /** The money is split between so many entries that the home doesn't show all of them. */
  isSplit?: boolean;
}

/** What the home and the statement tell about the account. The home's latest entries come from the finance manager. */
async function booksOf(page: Page, change: number, isSplit = false) {
  const isListedIn = (texts: string[]) => change === 0 || lists(amountsIn(texts.join('\n')), change);
  await openFromMenu(page, 'Conta e extrato', 'Extrato Entradas');
  const total = await page.getByTestId('statement-balance').filter(shown).innerText();
  const entries = await page.getByTestId('statement-entry').filter(shown).allInnerTexts();
  const inStatement = { balance: amountsIn(total)[0], isListed: isListedIn(entries) };
  await backToTabs(page);
  await page.getByRole('tab', { name: 'Início' }).click();
  const latest = await page.getByTestId('latest-entries').filter(shown).allInnerTexts();
  return { onHome: { balance: await balanceOf(page), isListed: isSplit || isListedIn(latest) }, inStatement };
}

/** Starts on any screen after an order, and ends on the home. `before` and `change` are in cents. Returns the new balance. */
export async function expectBooked(page: Page, before: number, change: number, options: Options = {}): Promise<number> {
  await backToTabs(page);
  const entered = { balance: before + change, isListed: true };
  await expect
    .poll(() => booksOf(page, change, options.isSplit), { timeout: 30_000, message: options.message })
    .toEqual({ onHome: entered, inStatement: entered });
  return entered.balance;
}

/** The result has to show the same amount as the button. Returns it in cents. */
export async function expectResult(page: Page, button: string): Promise<number> {
  const [amount] = amountsIn(button);
  const result = page.getByRole('main').filter(shown).last();
  // Some results load their details after they have appeared.
  await expect.poll(async () => amountsIn(await result.innerText()), { timeout: 10_000 }).toContain(amount);
  return amount;
}

/**
 * Call it on the result of a payment, with the label of the button that the customer pressed. The button, the result, the balance,
 * the latest entries and the statement have to agree to the cent. Ends on the home.
 */
export const followPayment = async (page: Page, button: string, before: number) =>
  expectBooked(page, before, -(await expectResult(page, button)));
