/*
 * Walks through the release of one payment batch in two browser pages, one for each of the two
 * employees whose signatures it needs. `operator` logs an employee in and returns helpers bound to
 * that page, so the two sessions can be driven side by side. The first release only records a
 * signature. The second one pays the batch, after which the first employee follows it through the
 * dashboard to a receipt. The steps depend on each other and can't be reordered.
 */
import { expect, test } from 'vitest';
import { isBankingDay } from '@/core/date';
import { logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { expectResult } from '@/e2e/steps/followMoney';
import { listen } from '@/e2e/steps/listen';

const BATCH = 'Fornecedores da semana';

/** One of the bakery's employees, with their own phone and the menu's payments open. */
async function operator(key: string) {
  const page = await openBank();
  await logInAs.company(page, key);
  // Playwright ignores `exact` for a regular expression, so patterns need their own `^`. If
  // several buttons match, the last one in the document is pressed.
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  async function see(heading: string | RegExp) {
    await page.getByRole('heading', { name: heading, exact: true }).waitFor();
    expect(await accessibilityProblems(page)).toEqual([]);
  }
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press('Pagamentos');
  return {
    page,
    press,
    see,
    // Expects the tutorial on the way in and closes it before choosing the batch. It stops after
    // sending the password, because the outcome differs: the first signer sees a registered
    // signature, the second a released batch.
    async release() {
      await press(/^Liberar remessa/);
      await see(/^Libere as remessas/);
      await press('Fechar');
      await page.getByRole('checkbox', { name: BATCH }).click();
      await see('Liberar remessa');
      await press(/^Revisar 1 lote/);
      await see('Confira a liberação');
      await press(/^Liberar R\$.2\.935,40/);
      await page.getByRole('textbox', { name: 'Senha de 6 dígitos' }).fill('112233');
      await page.keyboard.press('Enter');
    },
  };
}

test('a batch is paid after both employees have signed it, and each payment has a receipt', async () => {
  const [tiago, camila] = await Promise.all([operator('KE100001'), operator('KE100002')]);

  await tiago.release();
  await tiago.see('Assinatura registrada');
  await tiago.press('Voltar aos lotes');
  await tiago.page.getByText('Você já assinou').waitFor();
  expect(await tiago.page.getByRole('checkbox', { name: BATCH }).isDisabled()).toBe(true);

  // Listening starts before the release, so that the announcement can't come too early to be
  // heard.
  const hear = await listen(camila.page);
  await camila.release();
  await hear('Lote liberado');
  await camila.see('Lote liberado');
  await expectResult(camila.page, 'Liberar R$ 2.935,40');

  await tiago.page.goBack();
  // The dashboard opens with a tutorial of its own, which has to be closed before the batches can
  // be pressed.
  await tiago.press(/^Controle de lotes/);
  await tiago.see(/^Acompanhe todos os lotes/);
  await tiago.press('Fechar');
  // On weekends and holidays, slips and payments to other banks wait. Only the one to an account of this bank is made at once.
  await tiago.press(new RegExp(`^${BATCH}.*${isBankingDay(new Date()) ? 'Pago' : 'Agendado'}`));
  await tiago.press(/^Marina Duarte Alves.*900,00/);
  await tiago.press('Ver comprovante');
  await tiago.see('Comprovante');
});
