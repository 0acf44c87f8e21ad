/*
 * Walks through two services of the bank as a customer would: changing the fee package and booking
 * a visit to the account manager. Both tests start with openServices, which logs in, opens the
 * services page and returns the page with a finder for buttons. From there each step waits for a
 * text or a button of the next screen before it goes on, so the steps must keep the order of the
 * screens.
 */
import { expect, test } from 'vitest';
import { isBankingDay } from '@/core/date/banking-days';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

async function openServices() {
  const page = await openBank();
  // A screen further back can hold a button with the same name, so hidden matches are dropped and
  // the last one is taken. The search runs anew at each use, which lets one finder serve all
  // screens.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Serviços$/).click();
  return { page, button };
}

test('a customer changes the fee package and sees when the new one starts', async () => {
  const { page, button } = await openServices();
  await button(/^Pacote de serviços/).click();
  await page.getByText('Incluído por mês').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Trocar de pacote').click();
  await button(/^Pacote Completo/).click();
  await page.getByRole('radio', { name: 'Dia 10', exact: true }).click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();
  await button('CONFIRMAR COM SENHA').click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.keyboard.press('Enter');
  await page.getByText('Pacote contratado').waitFor();
  await button('Fechar').click();
  await button(/Pacote Agendado.*R\$32,90/).waitFor();
});

test('a customer books a visit to the account manager and finds it in the list', async () => {
  const { page, button } = await openServices();
  await button(/^Senhas e visitas/).click();
  await page.getByText('Atendimento agendado').first().waitFor();
  await button('Agendar visita').click();
  await page
    .getByRole('radio', { name: /^Asa Norte/ })
    .first()
    .click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();
  await button(/^Com meu gerente/).click();

  // The branch is closed at weekends and on holidays.
  const day = new Date();
  // Moves on at least one day, so today is never booked. From a Friday it passes Saturday and
  // Sunday and stops at Monday, or later if that is a holiday. setDate carries over into the next
  // month.
  do day.setDate(day.getDate() + 1);
  while (!isBankingDay(day));
  await button(/^Dia da visita/).click();
  // For 3 March this looks for "3 de março de " at the start of the name. The anchor keeps day 3
  // from matching 13 or 23.
  const wanted = button(new RegExp(`^${day.getDate()} de ${day.toLocaleString('pt-BR', { month: 'long' })} de `));
  // count() below doesn't wait, so the calendar must be on the screen first. Otherwise a day that
  // is merely not drawn yet would look like one of the next month.
  await button('Anterior').waitFor();
  if ((await wanted.count()) === 0) await button('Próximo').click();
  await wanted.click();
  await button('Confirmar').click();
  await button('14:00').click();
  await button('Agendar visita').click();
  await page.getByText('Protocolo').waitFor();
  await page.getByText('Seu gerente', { exact: true }).waitFor();
  await button('Voltar').click();
  // The finder ends in last(), so the count is 0 until a visit at 14:00 is listed, and then 1.
  await expect.poll(() => button(/^Agendamento para .* às 14:00:00/).count()).toBe(1);
});
