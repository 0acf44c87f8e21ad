import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

test('a customer creates a virtual card, sees its data, changes it, blocks it, and deletes it', async () => {
  const page = await openBank();
  await logIn(page);
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  const field = (name: string | RegExp) => page.getByRole('textbox', { name });
  const see = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();

  await press(/^Kovara Ouro Final 4821/);
  await press('Cartão virtual');
  await field('Senha de 6 dígitos').fill('112233');
  await press('AVANÇAR');
  await see(/^Compre pela internet/);
  for (const _page of [1, 2]) await page.getByRole('button', { name: 'AVANÇAR' }).click({ delay: 600 });
  await press('Criar cartão virtual');

  await field('Apelido').fill('Livros');
  await field(/^Limite do cartão virtual/).fill('99999900');
  await press('Criar cartão');
  await see(/^O limite do seu cartão é de/);
  await field(/^Limite do cartão virtual/).fill('30000');
  await press('Criar cartão');
  await press('Ver cartão virtual');
  await see(/^8000 \d{4} \d{4} \d{4}$/);
  await see('123');
  expect(await accessibilityProblems(page)).toEqual([]);

  await press('Gerenciar cartão');
  await press('Editar cartão');
  await field('Apelido').fill('Cursos');
  await press('Salvar');
  await see('Cartão virtual atualizado.');
  await page.getByRole('switch', { name: /^Bloqueio temporário/ }).click();
  await page
    .getByRole('img', { name: /^Cursos final \d{4}, Visa, Bloqueado$/ })
    .last()
    .waitFor();

  await press('Excluir cartão');
  await press('Excluir');
  await see('Cartão virtual excluído');
  await press('Entendi');
  await see('Nenhum cartão virtual');
});
