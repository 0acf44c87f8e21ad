import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { balanceOf } from '../steps/balanceOf';
import { backToTabs, borrow, openFromMenu, payBill, saveForJourney } from '../steps/dealings';
import { completeLifeQuote, salesKeys } from '../steps/insurances';
import { begin, type Keys, logInToNewAccount, PASSWORD, payByPix, TASKS } from '../steps/openAccount';

// Opening an account takes long on a busy machine.
vi.setConfig({ testTimeout: 240_000 });

const shown = { visible: true };
const cents = (text: string) => Number(text.replace(/\D/g, '')) * (/-\s*R\$/.test(text) ? -1 : 1);

/** Whether the change appears as one entry or as several consecutive ones: an investment may be split between products. */
const lists = (amounts: number[], change: number) =>
  amounts.some((_, first) => amounts.some((_, last) => sum(amounts.slice(first, last + 1)) === change));
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/**
 * The account's balance according to the home, the statement and the finance manager, and whether the statement lists the change.
 */
async function booksOf(page: Page, change: number) {
  await openFromMenu(page, 'Conta e extrato', 'Extrato Entradas');
  const statement = cents(await page.getByTestId('statement-balance').filter(shown).innerText());
  const rows = await page.getByTestId('statement-entry').filter(shown).allInnerTexts();
  const amounts = rows.map((row) => cents(/-?\s*R\$\s*[\d.,]+/.exec(row)?.[0] ?? ''));
  await backToTabs(page);
  await openFromMenu(page, 'Minhas finanças', 'Extrato multibanco');
  const balance = page.getByRole('button', { name: /^Saldo das contas.*R\$/ }).filter(shown);
  const manager = cents(/R\$\s*[\d.,]+/.exec(await balance.innerText())?.[0] ?? '');
  await backToTabs(page);
  await page.getByRole('tab', { name: 'Início' }).click();
  const home = await balanceOf(page);
  return { home, statement, manager, isListed: change === 0 || lists(amounts, change) };
}

/** What the customer does. Each step returns how much it changes the balance, in cents. */
const life: Record<string, (keys: Keys) => Promise<number>> = {
  async 'registers a key'({ page, press, mark, type, see }) {
    await openFromMenu(page, 'Pix', 'Minhas chaves');
    await press('Cadastrar chave');
    await press('Continuar');
    await mark('radio', '(61)');
    await press('Continuar');
    await type('Senha de 8 dígitos', PASSWORD);
    await page.keyboard.press('Enter');
    await type('Código de 6 dígitos', '112233');
    await see('Chave Pix cadastrada');
    return 0;
  },
  async 'receives a Pix'() {
    await payByPix('61988887777', '200000');
    return 200_000;
  },
  async 'pays a bill'({ page }) {
    await payBill({ page, password: PASSWORD });
    return -45_600;
  },
  async borrows({ page }) {
    await borrow({ page, password: PASSWORD });
    return 300_000;
  },
  async invests({ page }) {
    await saveForJourney({ page, password: PASSWORD });
    return -100_000;
  },
  async 'buys an insurance'({ page }) {
    const keys = salesKeys(page);
    const { button, field, radio, sign } = keys;
    await openFromMenu(page, 'Seguros', 'Seguro de vida Simule');
    await field('Valor da cobertura').fill('20000000');
    await radio(/^Família/).waitFor();
    await completeLifeQuote(keys);
    const hire = button(/^Contratar por 12x/);
    const price = cents((await hire.innerText()).split('12x')[1]);
    await hire.click();
    await sign(PASSWORD);
    await button('Ver meus seguros').waitFor();
    return -price;
  },
};

test('after the opening of an account and each further step, the home, the statement and the finance manager agree to the cent', async () => {
  const keys = await begin('93541134780');
  for (const [title, fill] of Object.entries(TASKS)) {
    await keys.see(title);
    await fill(keys);
  }
  await logInToNewAccount(keys);
  let balance = 0;
  for (const [step, live] of Object.entries(life)) {
    const change = await live(keys);
    balance += change;
    await backToTabs(keys.page);
    const all = { home: balance, statement: balance, manager: balance, isListed: true };
    await expect.poll(() => booksOf(keys.page, change), { message: step, timeout: 60_000 }).toEqual(all);
  }
});
