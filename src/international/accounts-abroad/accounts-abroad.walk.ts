/*
 * Walks through the app as a customer abroad does, from logging in to the result, and finds
 * everything by its visible text or accessible role. Each test opens the bank for itself and
 * defines its own short helpers for buttons and fields. The steps depend on each other, since each
 * waits for what the one before has brought onto the screen. The first two tests also check the
 * accessibility of the screens on the way.
 */
import { expect, test } from 'vitest';
import { declineFinger, logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

test('a customer abroad makes a transfer to Brazil and pays exactly what the confirmation said', async () => {
  const page = await openBank();
  await logInAs.abroad(page);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const type = (field: string, text: string) => page.getByRole('textbox', { name: field, exact: true }).fill(text);
  // Keeps the digits only, so the result is in cents: a label that ends in "US$ 1.234,56" gives
  // 123456.
  const balance = async () => Number((await button(/^Saldo disponível/).innerText()).replace(/\D/g, ''));
  // The label has to be on the screen before its amount can be read as the starting point.
  await button(/^Saldo disponível/).waitFor();
  const before = await balance();

  // The first transfer from a new phone requires a confirmation through a link sent by SMS.
  await button('Transferências').click();
  await button('Nova transferência').click();
  await button('Enviar link').click();
  await page.getByText('Tudo certo').waitFor();
  await button('OK').click();

  // This is the second press: the first one led to the confirmation of the phone instead of the
  // form.
  await button('Nova transferência').click();
  await button('Usar transferências anteriores').click();
  await button(/^Marina Duarte Alves/).click();
  await type('Valor', '100000');
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();

  await page.getByText('US$ 188,23').waitFor();
  await page.getByRole('switch').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();
  await page.getByRole('heading', { name: 'Beneficiário' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Continuar').click();

  // The total is 35,00 more than the 188,23 seen earlier, and it has to be the same here, on the
  // button and in the list. The amount may appear more than once on this screen, hence the last
  // one.
  await page.getByText('US$ 223,23').last().waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Enviar código').click();
  await type('Código', '112233');
  await button('Transferir US$ 223,23').click();
  await page.getByRole('heading', { name: 'Transferência enviada' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await button('Ver transferências').click();
  // The end of the pattern ties the amount to this entry, so the total in the list must match to
  // the cent.
  await button(/Marina Duarte Alves, Kovara no Brasil, US\$ 223,23$/).click();
  await page.getByText(/^MII\d{7}$/).waitFor();
  await button('Voltar').click();
  await button('Voltar').click();
  // Polls because the new balance may arrive after the screen does. 22_323 cents are the US$
  // 223,23 of the confirmation, so a fee charged on top or left out would fail here.
  await expect.poll(async () => before - (await balance())).toBe(22_323);
});

test('a customer abroad changes the language and sees the activity of an account', async () => {
  const page = await openBank();
  await logInAs.abroad(page);
  // Without `exact`, a string also matches a part of a button's name, regardless of case.
  const button = (name: string | RegExp) => page.getByRole('button', { name });

  await button('Configurações').click();
  await button('Trocar idioma').click();
  await page.getByRole('radio', { name: 'English' }).click();
  // The heading in English shows that the change has taken effect, so from here on the buttons go
  // by their English names.
  await page.getByRole('heading', { name: 'Change language' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Back').click();
  await button('Back').click();

  // The home, which is also available in English, leads to the other account.
  await page.getByText('Hello, Helena').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByText('Change account').click();
  await button('Close').waitFor();
  await button(/^Kov New York/).click();
  await button(/^Available balance/).click();
  await page.getByRole('heading', { name: 'Balance and activity' }).waitFor();
  // Screens further back can hold the same text while hidden, so only visible matches count.
  await page.getByText('41275-0').filter({ visible: true }).first().waitFor();
  await page.getByText('Corner Books').filter({ visible: true }).first().waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  // The customer's profile is only available in Portuguese, also what its buttons are called for screen readers.
  await button('Back').click();
  await button(/^Profile and security/).click();
  await button(/^Saldo disponível/).click();
  await button('Voltar').click();
});

test('a customer abroad who forgot the password creates a new one with card and phone, and logs in with it', async () => {
  const page = await openBank();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  const type = (field: string | RegExp, text: string) => page.getByRole('textbox', { name: field }).fill(text);
  await press('ACESSAR SUA CONTA');
  await press('Pessoa física');
  await press('Conta no exterior');
  await type('Chave do cliente', 'KA100001');
  await press('Esqueci minha senha');
  await type('Número do cartão de débito', '4000000000004821');
  await press('Validar cartão');
  await press('Enviar código');
  await type('Quatro últimos dígitos', '2233');
  await press('Confirmar');
  await type('Nova senha, de 8 dígitos', '90817264');
  await type('Repita a nova senha', '90817264');
  await press('Confirmar');
  await page.getByText('Sua senha foi trocada.').waitFor();
  await press(/^OK$/);
  // The pattern covers a label with more words between "Senha" and the number of digits.
  const password = page.getByRole('textbox', { name: /^Senha.* de 8 dígitos/ });
  await password.fill('90817264');
  // Enter submits the password, so no button is needed here.
  await password.press('Enter');
  // The bank remembers the language that she has chosen in the test before.
  await declineFinger(page, page.getByText(/^(Olá|Hello), /));
});
