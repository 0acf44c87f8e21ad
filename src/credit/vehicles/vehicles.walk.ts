/*
 * Walks through vehicle financing in a real browser, from the menu to the documents sent for
 * analysis. The steps depend on one another: the proposal must be approved before the seller can
 * be entered, and the seller comes before the invoice. Helpers find controls by their accessible
 * names, so a changed label breaks the walk.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { pressUntil } from '@/e2e/steps/pressUntil';

test('a customer applies for vehicle financing and, after the approval, enters the seller and sends the invoice', async () => {
  const page = await openBank();
  // Takes the last match, since several buttons in the page can share a name.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const fill = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
  async function select(label: string, option: string | RegExp) {
    // Only the beginning of the name is compared, so text after the label doesn't matter.
    await button(new RegExp(`^${label}`)).click();
    await page.getByRole('dialog').getByText(option).first().click();
    // Waits until the dialog has gone, so that the next click can't land on it while it closes.
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
  }
  await logIn(page);
  // The screenshot is a real PNG and serves later as the photo of the invoice.
  const photo = await page.screenshot();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Empréstimos/).click();
  await button(/^Financiar veículo/).click();
  await button('Já escolhi o veículo').click();

  await select('Categoria', 'Carro');
  await select('Ano de fabricação', /^20/);
  await select('Ano do modelo', /^20/);
  await select('Marca', 'Tavira');
  await select('Estado do emplacamento', /^BA$/);
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();
  // Digits are read as cents: this is 149.000,00, and the next line finances 60.000,00 of it.
  await fill('Valor do veículo', '14900000');
  await fill('Valor a financiar', '6000000');
  await button('Ver parcelas').click();
  await page.getByRole('radio', { name: /^48 parcelas/ }).click();
  await button('Continuar').click();
  await page.getByRole('switch', { name: /^Autorizo o débito/ }).click();
  await button('Autorizar e continuar').click();
  await button(/^Cláusulas gerais/).click();
  await button('SALVAR OU COMPARTILHAR').waitFor();
  await button('Voltar').click();
  await page.getByRole('checkbox', { name: /^Li as cláusulas/ }).click();
  await button('Enviar proposta').click();
  await fill('Senha de 8 dígitos', '11223344');
  await page.keyboard.press('Enter');
  await button('Acompanhar proposta').click();

  const approved = button('Informar vendedor');
  // Approval takes time at the bank, so the status is updated repeatedly until the button for the
  // seller appears.
  await pressUntil(button('Atualizar situação'), approved);
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.waitForTimeout(400); // it's the same button, which takes a press sooner than this for a double tap
  await approved.click();
  await fill('CNPJ do vendedor', '45723174000110');
  await button(/^Banco/).click();
  await page.getByText('ITAU UNIBANCO S.A.').click();
  await fill('Agência sem dígito', '0318');
  await fill('Conta com dígito', '771204');
  await button('Continuar').click();
  await button('Confirmar vendedor').click();

  await fill('Chave de acesso', '35'.repeat(22));
  await button('Conferir nota').click();
  await button('Sim, é esta').click();
  await button(/^Nota fiscal/).click();
  // The wait for the file chooser starts before the click; the other way round, the event could
  // fire unnoticed and the walk would hang.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('Escolher da galeria').click()]);
  await chooser.setFiles({ name: 'nota.png', mimeType: 'image/png', buffer: photo });
  await button('Usar Essa').click();
  await button('Enviar para análise').click();
  await page.getByText('Você tem até 10 dias para aproveitar esta oferta').waitFor();
  // The files are sent only after this notice is confirmed.
  await button(/^OK$/).click();
  await page.getByRole('heading', { name: 'Documentos enviados' }).waitFor();
});
