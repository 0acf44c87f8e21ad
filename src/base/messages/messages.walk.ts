/*
 * Walks through the bank in a real browser: after a login it deletes one message, then reloads and
 * opens another without being logged in. The unread count taken before the deletion is compared
 * with the one after the reload, so the steps depend on their order.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

test('a customer reads and deletes messages; later, a message opens its subject after a login', async () => {
  const page = await openBank();
  await logIn(page);
  await page.getByRole('tab', { name: /^Notificações, \d/ }).click();
  // The number depends on the transactions on her account so far.
  const notices = page.getByRole('button', { name: /^Avisos \d+ novas?/ });
  // Prefers the label and falls back to the visible text, then takes the first digits: 'Avisos 3
  // novas' gives 3. Without digits the result is NaN.
  const countNew = async () => Number(/\d+/.exec((await notices.getAttribute('aria-label')) ?? (await notices.innerText()))?.[0]);
  const before = await countNew();
  await notices.click();
  await page.getByRole('link', { name: /^Editar/ }).click();
  await page.getByRole('checkbox', { name: /Novo acesso/ }).click();
  // Names match regardless of case unless `exact` is set, which separates this button from
  // 'EXCLUIR' in the question.
  await page.getByRole('button', { name: 'Excluir', exact: true }).click();
  await page.getByRole('button', { name: 'EXCLUIR', exact: true }).click();
  await page.getByRole('button', { name: /Novo acesso/ }).waitFor({ state: 'detached' });
  expect(await accessibilityProblems(page)).toEqual([]);

  await page.reload();
  await page.getByText('Mensagens').click();
  // If only one message was new, none may be left and the number may be missing, so the pattern is
  // looser.
  const categories = page.getByRole('button', { name: before > 1 ? /^Avisos \d+ novas?/ : /^Avisos/ });
  await categories.waitFor();
  if (before > 1) expect(await countNew()).toBe(before - 1);
  await categories.click();
  await page
    .getByRole('button', { name: /Pix recebido/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'VER SALDO' }).click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last().fill('11223344');
  await page.getByRole('button', { name: 'ENTRAR' }).last().click();
  await page.getByRole('button', { name: 'AGORA NÃO' }).click();
  await page.getByText('Você pode usar agora').waitFor();
});
