/*
 * A new customer opens an account and goes through the steps in life, one after the other in the
 * same session. Each step returns the change it should cause, and expectBooked checks it and hands
 * on the new balance. At the end the finance manager has to show the same total. All sums are
 * whole cents, so they can be compared exactly.
 */
import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { borrow, openFromMenu, payBill, saveForJourney } from '../steps/dealings';
import { expectBooked } from '../steps/followMoney';
import { completeLifeQuote, salesKeys } from '../steps/insurances';
import { begin, type Keys, logInToNewAccount, PASSWORD, payByPix, TASKS } from '../steps/openAccount';

// Opening an account takes long on a busy machine.
vi.setConfig({ testTimeout: 240_000 });

/**
 * Drops everything but the digits, so the text needs both decimals: "R$ 1.234,56" becomes 123456,
 * and "− R$ 5,00" becomes -500.
 */
const cents = (text: string) => Number(text.replace(/\D/g, '')) * (/−\s*R\$/.test(text) ? -1 : 1);

/** The account's balance according to the finance manager. */
async function managedBalance(page: Page) {
  await openFromMenu(page, 'Minhas finanças', 'Extrato multibanco');
  const balance = page.getByRole('button', { name: /^Saldo das contas.*R\$/ }).filter({ visible: true });
  // The button contains more than the amount, so that is cut out first. Other digits would
  // otherwise end up in the number.
  return cents(/R\$\s*[\d.,]+/.exec(await balance.innerText())?.[0] ?? '');
}

/** Nobody can borrow without an income. */
const tasks: typeof TASKS = {
  ...TASKS,
  // A task with the same title is replaced in its place, so the order of the tasks stays as it
  // was.
  async 'O que você faz?'({ select, type, press }) {
    await select('Profissão', 'Professor');
    await select('Natureza da ocupação', 'Aposentado');
    await type('Renda', '300000');
    await type('Ano', '2019');
    await press('Continuar');
  },
};

/** What the customer does. Each step returns how much it changes the balance, in cents. */
const life: Record<string, (keys: Keys) => Promise<number>> = {
  // The key is the phone number with the area code 61. The next step pays to it, so this one has
  // to come first.
  async 'registers a key'({ page, press, mark, type, see }) {
    await openFromMenu(page, 'Pix', 'Minhas chaves');
    await press('Cadastrar chave');
    await press('Continuar');
    await mark('radio', '(61)');
    await press('Continuar');
    await type('Senha de 8 dígitos', PASSWORD);
    await page.keyboard.press('Enter');
    await type('Código recebido', '112233');
    await press('CONFIRMAR');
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
    // Read before the click, and only after "12x": "Contratar por 12x R$ 10,00" as a whole would
    // give 121000 instead of 1000. Just one instalment is expected to be booked now.
    const price = cents((await hire.innerText()).split('12x')[1]);
    await hire.click();
    await sign(PASSWORD);
    await button('Ver meus seguros').waitFor();
    return -price;
  },
};

test('after the opening of an account and each further step, the home, the statement and the finance manager agree to the cent', async () => {
  const keys = await begin('93541134780');
  // The titles are also what the screens show, so each task starts only when its screen is there.
  for (const [title, fill] of Object.entries(tasks)) {
    await keys.see(title);
    await fill(keys);
  }
  await logInToNewAccount(keys);
  let balance = 0;
  for (const [step, live] of Object.entries(life)) {
    // The step runs before expectBooked is called, which gets the balance from before it. The
    // expected balances are 0, 200000, 154400, 454400 and 354400, and finally that minus the
    // insurance's instalment.
    balance = await expectBooked(keys.page, balance, await live(keys), { message: step, isSplit: step === 'invests' });
  }
  expect(await managedBalance(keys.page)).toBe(balance);
});
