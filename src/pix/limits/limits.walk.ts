/*
 * Walks through the Pix journeys in a browser as a logged-in customer: lowering limits and moving
 * the night hours, then repeating a Pix and cancelling the series. Both tests start from openHub,
 * which hands back helpers bound to one page, and their steps build on each other, so a later step
 * fails if an earlier one changes what the bank holds.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

async function openHub() {
  const page = await openBank();
  // With several buttons of the same name, a plain click would throw, so the last one is taken.
  // `exact` has no effect on patterns.
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
  const see = async (heading: string) => {
    await page.getByRole('heading', { name: heading, exact: true }).waitFor();
    expect(await accessibilityProblems(page)).toEqual([]);
  };
  const sign = async () => {
    await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
    await page.keyboard.press('Enter');
  };
  await logIn(page);
  await press('Pix');
  await see('Recentes');
  return { page, press, see, sign };
}

test('a customer lowers the limits and changes the night hours, and the bank refuses a Pix above the limits', async () => {
  const { page, press, see, sign } = await openHub();
  await press(/^Meus limites Pix/);
  await press('Alterar limites');
  await press('Continuar');
  await page.getByText('Altere pelo menos um limite para continuar.').waitFor();
  // The message doesn't cover the button.
  await page.getByRole('button', { name: 'Continuar', exact: true }).last().click({ trial: true, timeout: 1000 });
  await press('Voltar');
  await press('Alterar limites');
  // Day and night get the same limit, so the refusal of 10001 further down doesn't depend on the
  // hour at which the test runs.
  await page.getByRole('textbox', { name: 'Diurno' }).fill('10000');
  await page.getByRole('textbox', { name: 'Noturno' }).fill('10000');
  await press('Continuar');
  await sign();
  await see('Limites alterados');
  await press('Ver meus limites');

  await press(/^Horário noturno/);
  await page.getByRole('radio', { name: 'Das 22h às 6h' }).click();
  await press('Alterar horário');
  await sign();
  await see('Novo horário registrado');
  await press('Ver meus limites');
  // The overview writes the hour with two digits ("06h"), the choice above without the zero
  // ("6h"). The pattern is open at the end because describeWindow can add more text, such as the
  // start that still applies.
  await page.getByText(/^Das 22h às 06h/).waitFor();
  await see('Meus limites Pix');
  await press('Voltar');

  await press('Paulo');
  await page.getByRole('textbox', { name: 'Valor' }).pressSequentially('10001');
  await press('Continuar');
  await page.getByText(/Valor acima do seu limite Pix/).waitFor();
});

test('a customer repeats a Pix, finds the series on the Pix home, and cancels it', async () => {
  const { page, press, see, sign } = await openHub();
  await press('Paulo');
  await page.getByRole('textbox', { name: 'Valor' }).pressSequentially('5000');
  await press(/^Repetir/);
  await press('Continuar');

  // "No end" must no longer apply after changing to a fixed number.
  await page.getByText('Sem fim').click();
  await page.getByText('Quantidade', { exact: true }).click();
  await press('Continuar');
  await page.getByText('Escolha a quantidade.').first().waitFor();
  await page.getByText('Escolha uma quantidade').click();
  await page.getByRole('radio', { name: '3', exact: true }).click();
  await page.getByText(/todo mês, durante 3 vezes/).waitFor();
  await press('Continuar');
  await sign();
  await see('Pix enviado');
  await press('Fechar');

  await press(/^Pix periódicos/);
  const rows = page.getByRole('button', { name: /^Pix - Periódico agendado/ });
  await rows.first().waitFor();
  // `count` doesn't wait, hence the wait for the first row. Of the 3 payments, two are still
  // listed as scheduled after "Pix enviado".
  expect(await rows.count()).toBe(2);
  await rows.first().click();
  await press('Comprovante do agendamento');
  await page.getByText(/comprovante de pix agendado/i).waitFor();
  await press('Voltar');
  await press('CANCELAR AGENDAMENTO');
  // Only the exact match tells this button from "CANCELAR AGENDAMENTO".
  await press('CANCELAR');
  await see('Série cancelada');
  await press('Ver Pix periódicos');
  await see('Você não possui nenhum Pix agendado.');
});
