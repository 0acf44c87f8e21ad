/*
 * Walks through a whole chat in a real page, from login and invitation to the closed conversation
 * in the list. The steps share one page and build on each other: the survey follows the thanks,
 * and the closed tab is checked after the survey has ended the chat. Most steps wait for a visible
 * text or control, so the order of the lines is the order in which the app must react.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { listen } from '@/e2e/steps/listen';

test('a customer is invited to a chat, exchanges texts and files, answers the survey and finds the conversation again', async () => {
  // Set before the bank opens. The cleanup is registered right away, so it also runs if a later
  // step fails.
  vi.stubEnv('KOV_CAMPAIGNS', 'on');
  onTestFinished(() => void vi.unstubAllEnvs());
  const page = await openBank();
  // Several screens can hold a button with the same name, such as Voltar. Hidden ones are skipped
  // and the last visible one in the document is taken.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  const see = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();
  async function write(text: string) {
    await page.getByRole('textbox', { name: 'Mensagem' }).fill(text);
    await button('Enviar mensagem').click();
  }

  await logIn(page);
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await button('Fale com a gente').click();
  await button(/^Telefones/).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Conversar agora' }).click();
  await see('Ana Ribeiro');
  await see(/^Protocolo: \d+/);
  const hear = await listen(page);

  await button('Responder').click();
  await write('Preciso do meu contrato');
  await see(/^Lida/);
  await button(/^Download concluído com sucesso.*contrato\.pdf/).click();
  await page.getByRole('heading', { name: 'Arquivo PDF' }).waitFor();
  await button('Voltar').click();

  // The picture to send is a screenshot of the page itself, so no image file is needed. The css
  // scale keeps it at one pixel per CSS pixel.
  const buffer = await page.screenshot({ scale: 'css' });
  await button('Mais opções').click();
  // The wait for the chooser begins before the click. The other way round, the event could fire
  // before anything listens for it.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('Escolher da galeria').click()]);
  await chooser.setFiles({ name: 'tela.png', mimeType: 'image/png', buffer });
  await button('Usar Essa').click();
  await hear('Recebi o seu arquivo, obrigada.');
  expect(await accessibilityProblems(page)).toEqual([]);

  await write('Obrigada!');
  await page.getByRole('radio', { name: '5 estrelas' }).click();
  await button('Enviar nota').click();
  await see('Este atendimento foi encerrado.');

  // The first step back leaves the chat and must land on the phone list, where the conversation
  // was started.
  await button('Voltar').click();
  await page.getByRole('heading', { name: 'Telefones' }).waitFor();
  await button('Voltar').click();
  await button('Conversar agora').click();
  await button('Conversar pelo Chat').click();
  await page.getByRole('tab', { name: 'ENCERRADO - ABA' }).click();
  // Waiting for this entry checks that it is listed under the closed tab. The conversation that is
  // opened next is a different one.
  await button(/^Atendimento geral/).waitFor();
  await button(/^Cartões/).click();
  await see(/^Boa viagem!/);
});
