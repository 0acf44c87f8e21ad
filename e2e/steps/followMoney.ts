import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { balanceOf } from './balanceOf';
import { backToTabs, openFromMenu } from './dealings';

const shown = { visible: true };
const AMOUNT = /-?\s*R\$\s*[\d.]+,\d\d/g;

/** All amounts in a text, in cents. Those with a minus are negative. */
const amountsIn = (text: string) =>
  [...text.matchAll(AMOUNT)].map(([amount]) => Number(amount.replace(/\D/g, '')) * (amount.startsWith('-') ? -1 : 1));

/** Whether the change appears as one entry or as several consecutive ones: an investment may be split between products. */
const lists = (amounts: number[], change: number) =>
  amounts.some((_, first) => amounts.some((_, last) => sum(amounts.slice(first, last + 1)) === change));
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** What the home and the statement tell about the account. The home's latest entries come from the finance manager. */
async function booksOf(page: Page, change: number) {
  await openFromMenu(page, 'Conta e extrato', 'Extrato Entradas');
  const balance = page.getByTestId('statement-balance').filter(shown);
  const inStatement = {
    balance: amountsIn(await balance.innerText())[0],
    isListed: lists(amountsIn((await page.getByTestId('statement-entry').filter(shown).allInnerTexts()).join('\n')), change),
  };
  await backToTabs(page);
  await page.getByRole('tab', { name: 'Início' }).click();
  const latest = page.getByTestId('latest-entries').filter(shown);
  const onHome = { balance: await balanceOf(page), isListed: lists(amountsIn(await latest.innerText()), change) };
  return { onHome, inStatement };
}

interface Order {
  /** The label of the button that gave the order, such as "Pagar R$ 120,00". */
  button: string;
  /** The balance before, in cents. */
  before: number;
  /** Set it if the customer receives the money. */
  isCredit?: boolean;
}

/**
 * Call it on the result of an order. The button, the result, the balance, the latest entries and the statement have to agree to
 * the cent. Ends on the home. Returns the new balance.
 */
export async function followMoney(page: Page, { button, before, isCredit }: Order): Promise<number> {
  const [amount] = amountsIn(button);
  const result = await page.getByRole('main').filter(shown).last().innerText();
  expect(amountsIn(result), result).toContain(amount);
  await backToTabs(page);
  const change = isCredit ? amount : -amount;
  const entered = { balance: before + change, isListed: true };
  await expect.poll(() => booksOf(page, change), { timeout: 20_000 }).toEqual({ onHome: entered, inStatement: entered });
  return before + change;
}
