/*
 * The walk signs a pending donation and finds it in the history, then turns on the hiding of
 * account numbers and logs out. The list of accounts outside the login has to respect that
 * setting, and it's also where the account is removed.
 */
import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { accessibilityProblems, openBank } from '../openBank';

test('a customer signs what is pending, hides an account, and removes it from the phone', async () => {
  const page = await openBank();
  // Names match in part and regardless of case, so several buttons may fit. The last one in the
  // document is pressed.
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  await logIn(page);
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await press(/^Pendências de confirmação/);
  await press(/^Doação mensal/);
  await press('CONFIRMAR');
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await press('CONFIRMAR');
  await press('HISTÓRICO DE PENDÊNCIAS');
  await page.getByRole('tab', { name: 'CONFIRMADAS' }).click();
  await page.getByText('Doação mensal', { exact: true }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.goBack();
  await page.goBack();

  await press(/^Geral/);
  await page.getByRole('switch', { name: 'Esconder agência e conta' }).click();
  await page.goBack();
  await press('Sair');
  // The number is masked here too, so the setting outlives the logout.
  await press(/Marina Duarte Alves.*•••4/);
  await press('Gerenciar contas');
  await press('editar');
  await press(/^Remover Marina/);
  // Without the anchors this would also match the entry pressed just before, whose name begins
  // with the same word.
  await press(/^Remover$/);
  await page.getByText('Nenhuma conta neste celular').waitFor();
});
