/*
 * The walk deletes a message while logged in, then reloads and opens another one from outside the
 * account. That one leads to the login first and then straight to its subject. The numbers in the
 * buttons' names show whether the deletion lasted.
 */
import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { accessibilityProblems, openBank } from '../openBank';

test('a customer reads and deletes messages, and later goes from one through the login to what it speaks of', async () => {
  const page = await openBank();
  await logIn(page);
  await page.getByRole('tab', { name: 'Notificações, 5' }).click();
  await page.getByRole('button', { name: /^Avisos 3 novas/ }).click();
  await page.getByRole('link', { name: /^Editar/ }).click();
  await page.getByRole('checkbox', { name: /Novo acesso/ }).click();
  // Names otherwise match regardless of case, so only exact tells this button from EXCLUIR, which
  // confirms the deletion.
  await page.getByRole('button', { name: 'Excluir', exact: true }).click();
  await page.getByRole('button', { name: 'EXCLUIR', exact: true }).click();
  // Waits until the message is really gone, so that the accessibility check sees the finished
  // list.
  await page.getByRole('button', { name: /Novo acesso/ }).waitFor({ state: 'detached' });
  expect(await accessibilityProblems(page)).toEqual([]);

  await page.reload();
  await page.getByText('Mensagens').click();
  // One of the three new messages was deleted, so two are left, even after the reload.
  await page.getByRole('button', { name: /^Avisos 2 novas/ }).waitFor();
  await page.getByRole('button', { name: /^Vencimentos/ }).click();
  await page.getByRole('button', { name: /^Não lida Conta de luz/ }).click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last().fill('11223344');
  await page.getByRole('button', { name: 'ENTRAR' }).last().click();
  await page.getByRole('button', { name: 'AGORA NÃO' }).click();
  await page.getByText('Você pode usar agora').waitFor();
});
