/*
 * Walks through an investment in a browser page, from first use to partial redemption, as one
 * customer. The steps share one page and depend on each other: the investor profile is answered
 * during the first order, and the redemption needs the holding which that order created. Amounts
 * returned by the result checks feed the final balance check.
 */
import { expect, test } from 'vitest';
import { logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { answerInvestorProfile } from '@/e2e/steps/dealings';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';

test('a customer answers the investor profile, invests in a fund and redeems part of it, and the home is correct to the cent', async () => {
  const page = await openBank();
  // Takes the last match, as an earlier element with the same name may still be on the page.
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  const see = (name: string | RegExp) => page.getByRole('heading', { name }).last().waitFor();
  async function sign(action: RegExp) {
    await press(action);
    const password = page.getByRole('textbox', { name: 'Senha de 8 dígitos' });
    await password.fill('11223344');
    await password.press('Enter');
  }
  await logInAs.youth(page);
  // Must be read before the order, because the closing check starts from this balance.
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(/^Investimentos/);
  await press(/^Meus investimentos/);
  await press('Saber como');
  await press('AVANÇAR');
  await see('Use quando quiser');
  await press('AVANÇAR');
  await press('Começar a investir');
  // The digits are typed as cents: 2057 becomes R$ 20,57 on the button that signs the order.
  await page.getByRole('textbox', { name: 'Valor da aplicação' }).fill('2057');
  await press(/^Continuar$/);

  await answerInvestorProfile(page);
  await page.getByRole('checkbox', { name: 'Li e aceito as condições de adesão' }).click();
  // `\s` also matches a no-break space between the currency sign and the amount.
  await sign(/^Investir R\$\s20,57/);
  await see('Investimento feito');
  const invested = await expectResult(page, 'Investir R$ 20,57');
  await press('Fechar');
  await press(/^Kov Cash Renda Fixa.*20,57/);
  await page.getByRole('group', { name: 'Rentabilidade acumulada' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await press(/^Resgatar$/);
  await page.getByRole('textbox', { name: 'Valor do resgate' }).fill('501');
  await press(/^Continuar$/);
  await sign(/^Resgatar R\$\s5,01/);
  await see('Resgate feito');
  const redeemed = await expectResult(page, 'Resgatar R$ 5,01');
  await press('Fechar');
  // What remains in the fund: 20,57 - 5,01 = 15,56.
  await page
    .getByText(/^R\$\s15,56/)
    .last()
    .waitFor();
  await expectBooked(page, before - invested, redeemed);
});
