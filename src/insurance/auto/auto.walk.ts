/*
 * Walks through the whole car insurance purchase in a real browser, paying by account debit. The
 * helper that opens the insurance area also supplies the starting balance, which is compared with
 * the premium at the end. Accessibility is checked on the plan page and on the confirmation page.
 * The steps depend on each other, so each waits for the title of the next page before it touches a
 * field.
 */
import { expect, test } from 'vitest';
import { accessibilityProblems } from '@/e2e/openBank';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';
import { enterInsurances } from '@/e2e/steps/insurances';

test('a customer insures a car and pays by debit; the policy appears in the insurance centre and the premium in the statement', async () => {
  const { page, button, field, at, goOnTo, sign, balance } = await enterInsurances(/^Seguro auto Cote/);
  // Pages passed earlier may remain in the document, so hidden options are left out.
  const radio = (name: string | RegExp) => page.getByRole('radio', { name }).filter({ visible: true });
  // A row's label starts with its name and gains the chosen value, for example "Marca Araguá". The
  // last wait makes sure that the choice has arrived before the next row is opened.
  async function choose(row: string, option: string) {
    await button(new RegExp(`^${row}`)).click();
    // The exact name avoids the row behind the list, where the same year was chosen before.
    await page.getByRole('button', { name: option, exact: true }).click();
    await button(`${row} ${option}`).waitFor();
  }
  await at('Vamos cotar o seguro do seu carro');
  await goOnTo('Contato');
  await field('DDD').waitFor();
  await goOnTo('Qual é o seu carro?');
  await choose('Marca', 'Araguá');
  await choose('Modelo e versão', 'Lírio 1.0');
  // Taken from today's date, so that the test doesn't depend on a fixed list of years.
  const year = String(new Date().getFullYear());
  await choose('Ano de fabricação', year);
  await choose('Ano do modelo', year);
  await goOnTo('É este o carro?');
  await page.getByText('Araguá Lírio 1.0').waitFor();
  await goOnTo('Onde o carro passa a noite?');
  await radio('Apartamento').click();
  await radio('Sim, com portão').click();
  await goOnTo('Quem dirige o carro?');
  // The page has two questions with the same answers: the first "Sim" belongs to the main driver,
  // the last "Não" to the young driver.
  await radio('Sim').first().click();
  await radio('Não').last().click();
  // The button that opened this page is still there, and it ignores a second press that follows too quickly.
  await page.waitForTimeout(500);
  await goOnTo('Qual a melhor proteção para o seu carro?');
  await page.getByRole('heading', { name: 'Garantias' }).waitFor();
  // The premium is part of the pattern, so a changed price fails here. The "200 km" below is this
  // plan's roadside limit.
  await radio(/^Auto Leve.*2\.691,00/).click();
  await page.getByText('200 km').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await goOnTo('Complete os dados do carro');
  await field('Número do chassi').fill('9KVBR10A0PK004821');
  await radio('Não').click();
  await goOnTo('Como foi o seguro anterior?');
  await radio('Não').click();
  await goOnTo('Como você quer pagar?');
  await radio('Débito em conta').click();
  await button(/^Parcelamento/).click();
  await button(/^4X/).click();
  await radio('Dia 10').click();
  await goOnTo('Confira antes de contratar');
  await page.getByRole('checkbox', { name: /^Li e aceito/ }).click();
  expect(await accessibilityProblems(page)).toEqual([]);
  // Four debits carry no interest, so 2.691,00 / 4 = 672,75. The \s also matches a non-breaking
  // space after the currency sign.
  await button(/^Contratar por 4x R\$\s672,75/).click();
  await sign();
  await at('Seguro auto contratado');
  const premium = await expectResult(page, 'Contratar por 4x R$ 672,75');

  await button('Ver meus seguros').click();
  await button(/^Seguro auto Leve Araguá/).click();
  await page.getByText('1 de 4').waitFor();
  await button(/^Voltar$/).click();
  await at('Meus seguros');
  // The premium left the account, so it is expected as a negative amount against the starting
  // balance.
  await expectBooked(page, balance, -premium);
});
