/*
 * Drives two browser pages, a shop and a paying customer, through a charge from its creation to a
 * refund, and compares balances and limits in cents as the screens show them. `meet` creates the
 * charge, logs the customer in at its link and returns both pages with two closures over them.
 * Each test then pays, calls `refund` and `followAgain`, and ends with `expectInShop`, which
 * retraces the bakery's screens and therefore has to come after the refund.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { declineFinger, logIn, logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectResult } from '@/e2e/steps/followMoney';

/**
 * The last visible match is used, because Playwright refuses to click when a name fits several
 * elements.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
const type = (page: Page, name: string | RegExp, text: string) =>
  page.getByRole('textbox', { name }).filter({ visible: true }).last().fill(text);

async function see(page: Page, heading: string) {
  await page.getByRole('heading', { name: heading }).filter({ visible: true }).waitFor();
  // A heading alone isn't enough: the test also fails here if the page has any accessibility
  // problem.
  expect(await accessibilityProblems(page)).toEqual([]);
}

/** The last amount in this row, in cents. */
const amountIn = async (page: Page, row: RegExp) =>
  Number((await button(page, row).innerText()).split('R$').at(-1)?.replace(/\D/g, ''));

/** The bakery creates a charge, and Marina opens its link on her own phone. */
async function meet(kind: RegExp, cents: string, description: string) {
  // Only the bakery needs clipboard rights, since the link is read from its clipboard.
  const [bakery, marina] = await Promise.all([openBank({ permissions: ['clipboard-read', 'clipboard-write'] }), openBank()]);
  await logInAs.company(bakery);
  // Read before anything is paid. `expectInShop` adds its change to this amount.
  const inShop = await balanceOf(bakery);
  await bakery.getByRole('tab', { name: 'Menu' }).click();
  await button(bakery, /^Pagamentos/).click();
  await button(bakery, /^Kov Pay/).click();
  await button(bakery, /^Criar cobrança/i).click();
  await type(bakery, 'Valor', cents);
  await type(bakery, 'Descrição', description);
  await button(bakery, 'Avançar').click();
  await bakery.getByRole('checkbox', { name: kind }).check();
  await button(bakery, 'Avançar').click();
  await button(bakery, 'Emitir cobrança').click();
  await button(bakery, 'Compartilhar cobrança').click();
  const shared = () => bakery.evaluate(() => navigator.clipboard.readText());
  // Polled, because the text may reach the clipboard some time after the click.
  await expect.poll(shared).toContain(description);
  // The link has to be the last word of the shared text, as everything before the last blank is
  // dropped.
  const link = (await shared()).split(/\s/).at(-1) as string;

  const ways = marina.getByRole('heading', { name: 'Como você quer pagar?' });
  await marina.goto('about:blank');
  await marina.goto(link);
  await logIn(marina, undefined, undefined, ways);
  await see(marina, 'Como você quer pagar?');

  /** Restarts her app, so that it only shows data from the bank. */
  async function followAgain() {
    // Leaving the page first forces a full load, even where the link equals the current address or
    // differs only after the hash.
    await marina.goto('about:blank');
    await marina.goto(link);
    await type(marina, 'Senha de 8 dígitos', '11223344');
    await marina.keyboard.press('Enter');
    await declineFinger(marina, ways);
  }

  /** Returns to the bakery's home and checks that its balance has changed by this many cents. */
  async function expectInShop(change: number) {
    // These are the headings in the order in which going back from a finished refund reaches them.
    // `exact` is needed because "Cobrança" would otherwise also match longer headings that contain
    // it.
    for (const name of ['Pagamento recebido', 'Cobrança', 'Kov Pay']) {
      await bakery.goBack();
      await bakery.getByRole('heading', { name, exact: true }).filter({ visible: true }).waitFor();
    }
    await bakery.goBack();
    await bakery.getByRole('tab', { name: 'Início' }).click();
    await expect.poll(() => balanceOf(bakery)).toBe(inShop + change);
  }
  return { bakery, marina, followAgain, expectInShop };
}

async function refund(bakery: Page, paid: RegExp, cents: string) {
  await button(bakery, 'Ver cobrança').click();
  // The pattern does more than find the row: the refund can't begin unless the amount and the fee
  // are shown as expected.
  await button(bakery, paid).click();
  // Anchored at both ends, so that it can't match the later button that also names the amount.
  await button(bakery, /^Devolver$/).click();
  await type(bakery, 'Valor da devolução', cents);
  await button(bakery, 'Avançar').click();
  await button(bakery, /^Devolver R\$/).click();
  await type(bakery, 'Senha de 6 dígitos', '112233');
  await bakery.keyboard.press('Enter');
  await see(bakery, 'Devolução realizada');
}

test("a charge is paid by debit and partly refunded, and both customers' accounts are correct to the cent", async () => {
  const { bakery, marina, followAgain, expectInShop } = await meet(/^Débito em conta/, '4730', 'Torta de limão');
  // `amountIn` doesn't wait for an amount. Without "R$" in the row, it would turn whatever digits
  // are there into a number.
  await button(marina, /^Debitar de.*R\$/).waitFor();
  const before = await amountIn(marina, /^Debitar de/);
  await button(marina, /^Débito em conta/).click();
  await type(marina, 'Senha de 8 dígitos', '11223344');
  await button(marina, 'Pagar R$ 47,30').dblclick(); // an impatient customer
  await see(marina, 'Pagamento confirmado');
  await expectResult(marina, 'Pagar R$ 47,30');
  await button(marina, 'Ver comprovante').click();
  await see(marina, 'Quem pagou');
  await marina.goBack();
  await button(marina, 'Fechar').click();
  // Exactly one deduction, although the button was pressed twice. A second payment would leave
  // `before - 9460`.
  await expect.poll(() => balanceOf(marina)).toBe(before - 4730);

  await refund(bakery, /^Marina.*47,30.*sem tarifa/, '1205');
  await followAgain();
  await button(marina, 'Fechar').click();
  // 4730 paid and 1205 returned leave her 3525 cents poorer, and the shop must have gained the
  // same 3525 below.
  await expect.poll(() => balanceOf(marina)).toBe(before - 4730 + 1205);
  await marina.getByText(/^\+\sR\$\s12,05$/).waitFor();
  await marina.getByText(/^−\sR\$\s47,30$/).waitFor();
  await expectInShop(4730 - 1205);
});

test('a charge is paid by card in instalments, and a refund returns the limit including the interest', async () => {
  const { bakery, marina, followAgain, expectInShop } = await meet(/^Cartão de crédito/, '30000', 'Bolo de aniversário');
  // Starts from the choice of payment methods, so it can only be called after `meet` or
  // `followAgain`.
  async function limit() {
    await button(marina, /^Cartão de crédito/).click();
    return amountIn(marina, /^Visa final 4821/);
  }
  const before = await limit();
  await button(marina, /^1x de/).click();
  // 3 × 105,02 makes 315,06, which is 15,06 more than the price. The limit must therefore fall by
  // 31,506 cents, not 30,000.
  await marina.getByRole('radio', { name: /^3 parcelas: R\$.105,02/ }).click();
  await type(marina, 'Senha de 8 dígitos', '11223344');
  await button(marina, 'Pagar R$ 315,06').click();
  await type(marina, 'CVV', '123');
  await marina.keyboard.press('Enter');
  await see(marina, 'Pagamento confirmado');
  await expectResult(marina, 'Pagar R$ 315,06');
  await followAgain();
  expect(await limit()).toBe(before - 31_506);

  await refund(bakery, /^Marina.*300,00.*Tarifa.*14,97/, '30000');
  await followAgain();
  // Returning the price of 30,000 must free all 31,506 cents.
  expect(await limit()).toBe(before);
  // Card payments arrive a month later.
  await expectInShop(-30_000);
});
