/*
 * Opens an account and then runs the steps of `life` in order, on the same page and the same
 * account. Every step returns by how many cents it changes the account, and the test adds these up
 * to the balance that it expects. After each step, `booksOf` reads the balance from three screens,
 * and all three must equal that sum. The steps build on each other: the money received first
 * covers the bill, so their order matters.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { FILES_PATH } from '../sandbox/hosts';
import { balanceOf } from './balanceOf';
import { completeLifeQuote, salesKeys } from './insurances';
import { begin, type keyboardOf, logInToNewAccount, PASSWORD, payByPix, TASKS } from './openAccount';

// Only for a busy machine, as for the other walks that open an account.
vi.setConfig({ testTimeout: 240_000 });

type Keys = ReturnType<typeof keyboardOf>;

const shown = { visible: true };
/**
 * "- R$ 456,00" gives -45600: the digits are read as cents, and a minus before the currency makes
 * them negative. A text without digits gives 0.
 */
const cents = (text: string) => Number(text.replace(/\D/g, '')) * (/-\s*R\$/.test(text) ? -1 : 1);

/** Goes back until the wanted thing is on the screen. */
async function backTo(page: Page, wanted: Locator) {
  // Turns the timeout into `false`, so that a missing element means another step back instead of a
  // failed walk.
  const isThere = () =>
    wanted
      .filter(shown)
      .last()
      .waitFor({ timeout: 2000 })
      .then(
        () => true,
        () => false,
      );
  // Looks before each step, so nothing is left if the wanted thing is already there. After six
  // steps it returns without an error, and the caller's next action on the element fails instead.
  for (let steps = 0; steps < 6 && !(await isThere()); steps++) await page.goBack();
}

async function openFromMenu(page: Page, group: string, entry: string) {
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  const tab = page.getByRole('tab', { name: 'Menu' });
  await backTo(page, tab);
  await tab.filter(shown).click();
  // The tab may show a group that was opened earlier, whose screen has no row for the wanted
  // group.
  await backTo(page, row(group));
  await row(group).filter(shown).last().click();
  await row(entry).filter(shown).last().click();
}

/** What home, statement and finance manager say is on the account, and whether the statement lists the change. */
async function booksOf(page: Page, change: number) {
  await openFromMenu(page, 'Conta e extrato', 'Extrato Entradas');
  const statement = cents(await page.getByTestId('statement-balance').filter(shown).innerText());
  const rows = await page.getByTestId('statement-entry').filter(shown).allInnerTexts();
  // Takes the first amount of each row. A row without one counts as 0.
  const amounts = rows.map((row) => cents(/-?\s*R\$\s*[\d.,]+/.exec(row)?.[0] ?? ''));
  await openFromMenu(page, 'Minhas finanças', 'Extrato multibanco');
  const balance = page.getByRole('button', { name: /^Saldo das contas.*R\$/ }).filter(shown);
  const manager = cents(/R\$\s*[\d.,]+/.exec(await balance.innerText())?.[0] ?? '');
  const start = page.getByRole('tab', { name: 'Início' });
  await backTo(page, start);
  await start.filter(shown).click();
  const home = await balanceOf(page);
  // A step that moves no money has no entry to look for.
  return { home, statement, manager, isListed: change === 0 || amounts.includes(change) };
}

/** What the customer does, and by how much the account changes, in cents. */
const life: Record<string, (keys: Keys) => Promise<number>> = {
  async 'registers a key'({ page, press, mark, type, see }: Keys) {
    await openFromMenu(page, 'Pix', 'Minhas chaves');
    await press('Cadastrar chave');
    await press('Continuar');
    await mark('radio', '(61)');
    await press('Continuar');
    await type('Senha de 8 dígitos', PASSWORD);
    await page.keyboard.press('Enter');
    await type('Código de 6 dígitos', '112233');
    await see('Chave Pix cadastrada');
    await press('Concluir');
    return 0;
  },
  async 'receives a Pix'() {
    // The first money on the account: the balance goes from 0 to 200000 cents.
    await payByPix('61988887777', '200000');
    return 200_000;
  },
  async 'pays a bill'({ page, press, type, see }: Keys) {
    await openFromMenu(page, 'Pagamentos', 'Pagar boleto');
    const buffer = await (await page.request.get(new URL(`${FILES_PATH}boleto.png`, page.url()).href)).body();
    // Waits for the file chooser before pressing, since the event could otherwise pass before
    // anyone listens.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press('Ler de uma imagem')]);
    await chooser.setFiles({ name: 'boleto.png', mimeType: 'image/png', buffer });
    await page.getByText('para Escola Horizonte Azul').waitFor();
    await press('Continuar');
    await type('Senha de 8 dígitos', PASSWORD);
    await press('Pagar R\\$');
    await see('Pagamento realizado');
    await press('Concluir');
    // Leaves 200000 - 45600 = 154400 cents.
    return -45_600;
  },
  async borrows({ page, press, type, see, mark }: Keys) {
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
    await openFromMenu(page, 'Empréstimos', 'Contratar empréstimo');
    await press('Simular empréstimo');
    await type('Valor do empréstimo', '300000');
    // The name is matched whole because "Simular empréstimo" starts with the same word.
    await button(/^Simular$/).click();
    await press('Crédito Automático');
    await press('Ver parcelas');
    await mark('radio', '24 x de');
    await button(/^Continuar$/).click();
    await press('Continuar sem seguro');
    await page.getByRole('switch', { name: /^Autorizo o débito/ }).click();
    await press('Autorizar e continuar');
    await press('Aceitar e continuar');
    await button(/^Contratar R\$\s3\.000,00/).click();
    await type('Senha de 8 dígitos', PASSWORD);
    await page.keyboard.press('Enter');
    await see('Empréstimo contratado');
    // The whole loan arrives at once, so the balance rises to 154400 + 300000 = 454400 cents. No
    // instalment is expected to be paid yet.
    return 300_000;
  },
  async 'buys an insurance'({ page }: Keys) {
    const keys = salesKeys(page);
    const { button, field, radio, sign } = keys;
    await openFromMenu(page, 'Seguros', 'Seguro de vida Simule');
    await field('Valor da cobertura').fill('20000000');
    await radio(/^Família/).waitFor();
    await completeLifeQuote(keys);
    const hire = button(/^Contratar por 12x/);
    // Only the text after "12x" is read, or the 12 would become part of the amount: "12x R$ 10,00"
    // would give 121000 instead of 1000. One of the twelve instalments is what leaves the account
    // now.
    const price = -cents((await hire.innerText()).split('12x')[1]);
    await hire.click();
    await sign(PASSWORD);
    await button('Ver meus seguros').waitFor();
    return price;
  },
};

test('from the opening of an account on, home, statement and finance manager agree to the cent after each step', async () => {
  const keys = await begin('93541134780');
  // The tasks run in the order in which they are written, and each is filled in only once its
  // title is on the screen.
  for (const [title, fill] of Object.entries(TASKS)) {
    await keys.see(title);
    await fill(keys);
  }
  await logInToNewAccount(keys);
  let balance = 0;
  for (const [step, live] of Object.entries(life)) {
    const change = await live(keys);
    balance += change;
    const all = { home: balance, statement: balance, manager: balance, isListed: true };
    // Reads the three screens again until they agree or a minute has passed, so a screen may lag
    // behind for a while. That works because `booksOf` finds its own way from wherever the last
    // reading ended.
    await expect.poll(() => booksOf(keys.page, change), { message: step, timeout: 60_000 }).toEqual(all);
  }
});
