/*
 * Walks through rural credit in a real browser, as a farmer would: one test requests credit and
 * then signs another contract, the other releases part of a signed one. Every step depends on the
 * screen that the step before it left open, so their order can't change. The walk mostly waits for
 * headings, buttons and closed dialogs instead of fixed times, and checks accessibility on the
 * way.
 */
import { expect, test } from 'vitest';
import { logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { pressUntil } from '@/e2e/steps/pressUntil';

test('a farmer requests credit for soy beans and sends the deed, then signs the contract for his dairy cattle', async () => {
  const page = await openBank();
  // Playwright refuses to click if several elements match. Names such as "Continuar" can match
  // more than once, so this takes the last visible one.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  const fill = (name: string, text: string) => page.getByRole('textbox', { name }).last().fill(text);
  // Waits until the dialog is gone, or the next selection could look for its option in the old
  // one.
  async function select(label: string, option: string | RegExp) {
    await button(new RegExp(`^${label}`)).click();
    await page.getByRole('dialog').getByText(option).first().click();
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
  }
  // The heading proves that the step has arrived. Without that wait, "Continuar" could still be
  // the button of the step before, and the accessibility check would look at the wrong screen.
  const continueFrom = async (title: string) => {
    await page.getByRole('heading', { name: title }).waitFor();
    expect(await accessibilityProblems(page)).toEqual([]);
    await button(/^continuar$/i).click();
  };
  await logInAs.farmer(page);
  // Any real PNG will do as the photo of the deed, so this screenshot is kept for the upload
  // further down.
  const photo = await page.screenshot();
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Agronegócio/).click();
  await button(/^Custeio agropecuário/).click();

  await button('Pedir novo custeio').click();
  await select('Cultura', 'Soja');
  await fill('Área a plantar', '4000');
  await continueFrom('O que você quer financiar?');
  await page.getByRole('radio', { name: /^58,00/ }).click();
  await continueFrom('Qual produtividade você espera?');
  await select('Tipo de solo', /argiloso/);
  await select('Ciclo da cultivar', 'Médio');
  await select('Clima', 'Sequeiro');
  await select('Período de plantio', /outubro/i);
  await continueFrom('Como é o solo, e que semente vai usar?');
  // The calendar is accepted as it was filled in by the earlier answers, and so is the budget
  // further down.
  await continueFrom('Quando você planta e colhe?');
  await page.getByRole('checkbox', { name: 'Fazenda Boa Esperança' }).click();
  await button('Confirmar').click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await continueFrom('Onde fica a lavoura?');
  await continueFrom('Quanto vai custar o seu empreendimento?');

  await fill('Informe o CPF', '12345678909');
  await button(/^consultar$/i).click();
  await page.getByText('Marina Duarte Alves').waitFor();
  await page.waitForTimeout(400); // it's the same button, which takes a press sooner than this for a double tap
  await continueFrom('Quem dá assistência técnica?');
  await button(/^confirmar$/i).click();
  await continueFrom('Quando você quer pagar?');
  await page.getByRole('checkbox', { name: /^Talhão da Serra/ }).click();
  await continueFrom('Onde você vai plantar?');
  const conclude = button(/^concluir proposta$/i);
  // Presses "Continuar" until the button that concludes the proposal appears, so the number of
  // steps in between isn't fixed here.
  await pressUntil(button(/^continuar$/i), conclude);
  await conclude.click();

  await button(/^Escritura/).click();
  await button(/^Frente/).click();
  // Listening has to start before the press. If the press were awaited first, the chooser could
  // open before anyone waits for it.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('Escolher da galeria').click()]);
  // The file comes from memory, so the test needs none on disk.
  await chooser.setFiles({ name: 'escritura.png', mimeType: 'image/png', buffer: photo });
  await button('Usar Essa').click();
  await button(/^enviar documento$/i).click();
  await button(/^enviar para análise$/i).click();
  await page.getByRole('heading', { name: 'Em análise' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Voltar').click();

  await button(/^Bovinos de leite/).click();
  // Waiting here keeps the loading time out of the one second that the click gets. If that click
  // fails, something is lying over the button.
  await button('Ler e assinar').waitFor();
  // The message about the documents doesn't cover it.
  await button('Ler e assinar').click({ timeout: 1000 });
  const paper = button('SALVAR OU COMPARTILHAR');
  const statement = page.getByRole('heading', { name: 'Extrato da proposta' });
  // Each document is paired with something that only its own page shows. `as const` keeps the
  // pairs as tuples, so `document` and `shown` have their own types.
  for (const [document, shown] of [
    [/^Cédula Rural/, paper],
    [/^Condições Gerais/, paper],
    [/^Extrato/, statement],
  ] as const) {
    await button(document).click();
    await shown.waitFor();
    await button('Voltar').click();
    // The next document's button is on the page underneath, so the closed one has to be gone
    // first.
    await shown.waitFor({ state: 'hidden' });
  }
  await page.getByRole('checkbox').click();
  await button(/^Assinar/).click();
  await fill('Senha de 6 dígitos', '112233');
  await page.keyboard.press('Enter');
  await page.getByRole('heading', { name: 'Contrato assinado' }).waitFor();
});

test('a farmer gets the next part of a signed contract', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  await logInAs.farmer(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Agronegócio/).click();
  await button(/^Custeio agropecuário/).click();
  await button(/^Café arábica/).click();
  await button('Liberar crédito').click();

  await button(/^Café arábica, 18 ha/).click();
  await page.getByRole('checkbox', { name: /^Sebastião/ }).click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();
  await page.getByRole('switch', { name: 'Concordo com o custo efetivo total' }).click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Assinar e liberar').click();
  // Releasing credit asks for the password of 8 digits, while signing the contract asked for the
  // one of 6.
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last().fill('11223344');
  // The check after this polls because the page may still be scrolling. A text that is scrolled
  // off the top has a negative `y`, so a positive one means that it's within reach again.
  await page.keyboard.press('Enter');
  // The button was at the bottom, and this is at the top.
  await expect.poll(async () => (await page.getByText('Com o banco').boundingBox())?.y).toBeGreaterThan(0);
  await page.getByText('Falta a assinatura do avalista.').waitFor();
});
