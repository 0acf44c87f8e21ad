import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectBooked } from '@/e2e/steps/followMoney';

test('a customer signs what is pending, hides an account, and removes it from the phone', async () => {
  const page = await openBank();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  await logIn(page);
  const before = await balanceOf(page);
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await press(/^Pendências de confirmação/);
  await press(/^Doação/);
  await press(/^Confirmar R\$\s40,00/);
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.keyboard.press('Enter');
  await press('Ver comprovante');
  await page.getByText('Comprovante de operação confirmada').waitFor();
  await page.goBack();
  await press('Fechar');
  await press('HISTÓRICO DE PENDÊNCIAS');
  await page.getByRole('tab', { name: 'CONFIRMADAS' }).click();
  await page.getByText('Doação', { exact: true }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await expectBooked(page, before, -4_000);

  await page.getByRole('tab', { name: 'Perfil' }).click();
  await press(/^Geral/);
  await page.getByRole('switch', { name: 'Esconder agência e conta' }).click();
  await page.goBack();
  await press('Sair');
  await press(/Marina Duarte Alves.*oculto 4/);
  await press('Gerenciar contas');
  await press('editar');
  await press(/^Remover Marina/);
  await press(/^Remover$/);
  await page.getByText('Nenhuma conta neste celular').waitFor();
});
