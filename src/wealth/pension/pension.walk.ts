/*
 * Drives one browser page through hiring a pension plan and then withdrawing from an older one,
 * checking the amounts on the plans and on the account. The steps depend on each other: the
 * account balance is read right after login and the older plan's balance just before its
 * withdrawal, because the final checks compare against both.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';

/**
 * Drops all non-digits, so '1.000,00' gives 100000. The result is in cents only while the text
 * shows two decimals; text without digits gives 0.
 */
const centsIn = (text: string) => Number(text.replace(/\D/g, ''));

test('a customer buys a pension plan and withdraws from an older one, and all balances are correct to the cent', async () => {
  const page = await openBank();
  const shown = { visible: true };
  // Playwright refuses to click a locator that matches several elements, so this helper and the
  // three below settle on the last visible match.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter(shown).last();
  const field = (name: string | RegExp) => page.getByRole('textbox', { name }).filter(shown).last();
  const option = (name: string | RegExp) => page.getByRole('radio', { name }).filter(shown).last();
  const text = (words: string | RegExp) => page.getByText(words).filter(shown).last();
  async function sign(name: RegExp) {
    await button(name).click();
    await field('Senha de 8 dígitos').fill('11223344');
    await field('Senha de 8 dígitos').press('Enter');
  }
  // Splitting at 'R$' keeps digits in the plan or holder name out of the amount. A row without
  // 'R$' makes this throw.
  const heldIn = async (plan: RegExp) => centsIn((await button(plan).innerText()).split('R$')[1]);

  await logIn(page);
  const before = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Investimentos/).click();
  await button(/^Contratar previdência/).click();
  await button(/^Rodudoz Essencial/).click();
  await button('Simular').click();
  await option(/^VGBL/).click();
  await button('Avançar').click();
  // The field takes cents: '12000' is the R$ 120,00 that the signing button and the new plan must
  // show.
  await field('Valor por mês').fill('12000');
  await text(/^Saldo estimado em/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Avançar').click();
  await text('Por quanto tempo quer receber?').waitFor();
  await button('Avançar').click();
  await text('Quer incluir uma proteção?').waitFor();
  await button('Avançar').click();
  await option('Dia 7').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await sign(/^Contratar por R\$\s120,00/);
  await text('Plano contratado').waitFor();
  const paid = await expectResult(page, 'Contratar por R$ 120,00');
  await button('Ver meus planos').click();
  expect(await heldIn(/^Rodudoz Essencial/)).toBe(12_000);

  const old = await heldIn(/^Rodudoz Futuro/);
  await button(/^Rodudoz Futuro/).click();
  await button('Resgatar').click();
  await field('Valor do resgate').fill('100000');
  await button('Simular resgate').click();
  await text('Saldo do plano por alíquota').waitFor();
  await button('Continuar').click();
  await text('De onde sai o resgate').waitFor();
  await button('Continuar').click();
  await sign(/^Resgatar R\$\s1\.000,00/);
  await text('Resgate solicitado').waitFor();
  const withdrawn = await expectResult(page, 'Resgatar R$ 1.000,00');
  expect(await accessibilityProblems(page)).toEqual([]);
  await button(/^Fechar/).click();
  await page.goBack();
  // Polled because the list may still show the old balance just after going back.
  await expect.poll(() => heldIn(/^Rodudoz Futuro/)).toBe(old - withdrawn);

  await expectBooked(page, before, -paid);
});
