/*
 * Walks through a whole home loan in a real browser, from the simulation to the signed contract.
 * The helpers at the top find buttons, choose from dialogs and upload documents, and the steps
 * below depend on each other in the order in which they stand. Whenever the bank has to decide
 * something, the walk presses the refresh button until the next action appears. Accessibility is
 * checked at several stops on the way.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { pressUntil } from '@/e2e/steps/pressUntil';

test('a customer simulates a home loan, completes the proposal, sends a document again, and signs the contract', async () => {
  const page = await openBank();
  // Takes the last match in the document, since several buttons can have the same name.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const fill = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
  async function select(label: string, option: string) {
    // Matches only the start of the name, because a field's button can have more text after its
    // label.
    await button(new RegExp(`^${label}`)).click();
    await page.getByRole('dialog').getByText(option).click();
    // The next step must wait until the dialog is gone, or it could still be in the way of the
    // click.
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
  }
  await logIn(page);
  // Any real PNG will do as a document, so a picture of the page saves keeping a file for it.
  const photo = await page.screenshot();
  async function add(document: string) {
    await button(new RegExp(`^${document}`)).click();
    // The wait for the file chooser has to start before the click that opens it, or the event
    // could be missed.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('Escolher da galeria').click()]);
    await chooser.setFiles({ name: 'papel.png', mimeType: 'image/png', buffer: photo });
    await button('Usar Essa').click();
  }
  async function sendDocuments() {
    await button('Enviar documentos').click();
    await button(/^Enviar$/).click();
  }
  /** The bank's analysts take a few seconds. */
  const refreshUntil = (wanted: ReturnType<typeof button>) => pressUntil(button('Atualizar situação'), wanted);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Empréstimos/).click();
  await button(/^Crédito imobiliário/).click();
  await button('Simular financiamento').click();
  await fill('Valor do imóvel', '50000000');
  // R$ 350.000,00 for a home of R$ 500.000,00 is below the bank's limit of 80%, so the simulation
  // isn't refused.
  await fill('Quanto você quer financiar', '35000000');
  await button('Continuar').click();
  await select('UF', 'Minas Gerais');
  await select('Cidade', 'Jacutinga');
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Ver opções').click();
  await button(/^360 meses/).click();
  await button('Avançar').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Preencher proposta').click();

  await button(/^Imóvel/).click();
  await fill('Nome do contato', 'Clara');
  await fill('Celular do contato', '61999990000');
  await button('Confirmar contato').click();
  await page.waitForTimeout(400); // it's the same button, which takes a press sooner than this for a double tap
  await button('Salvar dados do imóvel').click();
  await button(/^Proponentes/).click();
  await button('Confirmar').click();
  await button(/^Documentos/).click();
  // One after the other, because each upload uses the same chooser and the same confirming button.
  for (const document of ['Documento de identidade', 'Comprovante de renda', 'Matrícula do imóvel']) await add(document);
  await sendDocuments();
  await button(/^Seguro habitacional/).click();
  await button('Voltar ao aplicativo').click();
  await button(/^Análise de crédito/).click();
  await button('Avançar').click();
  // The day of the month for the instalments; `exact` keeps longer texts that contain 15 from
  // matching.
  await page.getByText('15', { exact: true }).click();
  await button('Confirmar').click();
  await button('OK, ENTENDI').click();

  // The bank sends a document back, which leaves this phase pending. Hiring can't open until the
  // documents have been sent again and accepted.
  const returned = button(/^Documentos.*Com pendência/);
  await refreshUntil(returned);
  expect(await accessibilityProblems(page)).toEqual([]);
  await returned.click();
  await add('Matrícula do imóvel');
  await sendDocuments();
  await refreshUntil(button('Ver termos e condições'));
  await button('Ver termos e condições').click();
  await button('Li e concordo').click();
  // Both texts are accepted with a button of the same name, so the second one must be on screen
  // before the next press.
  await page.getByText(/^Autorizo o banco a consultar/).waitFor();
  await button('Li e concordo').click();
  await button('Sim').click();
  await page.getByRole('heading', { name: 'Falta só confirmar' }).waitFor();
  // `all()` doesn't wait for elements to appear, so the heading above has to be there first, or
  // the list could be empty.
  for (const term of await page.getByRole('checkbox').all()) await term.click();
  await button('Enviar proposta').click();
  await button('Sim').click();

  await refreshUntil(button('Ir para Pendências'));
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Ir para Pendências').click();
  await button(/^Contratação de crédito: Financiamento imobiliário/).click();
  await button(/^Contrato de Financiamento Imobiliário/).click();
  // Shows that the contract has opened before the walk leaves it to accept and sign.
  await button('SALVAR OU COMPARTILHAR').waitFor();
  await button('Voltar').click();
  await page.getByRole('checkbox').click();
  await button(/^Assinar/).click();
  await fill('Senha de 6 dígitos', '112233');
  await page.keyboard.press('Enter');
  await button('Fechar').click();
  await page.getByRole('heading', { name: 'Pendências' }).waitFor();
  await button('Voltar').click();
  // Signing isn't the end: the bank still has to register the contract, so the walk refreshes
  // until the proposal is shown as contracted.
  await refreshUntil(page.getByText('Contratada', { exact: true }).last());
});
