import { test } from 'vitest';
import { openBank } from '@/e2e/openBank';

test('a customer who forgot the password creates a new one with the card and logs in with it', async () => {
  const page = await openBank();
  const type = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await press('ACESSAR SUA CONTA');
  await type('Agência', '3021-X');
  await type('Conta', '12009-X');
  await press('Esqueci minha senha');
  await press('CONTINUAR');
  await press(/^Utilizando o cartão/);
  await type('Quatro últimos números', '4821');
  await type('Código de segurança', '123');
  await press('CONTINUAR');
  await type('Nova senha de 8 dígitos', '90817264');
  await type('Repita a nova senha', '90817264');
  await press('CONFIRMAR');
  await press('Entrar na conta');
  await press('AGORA NÃO');
  await page.getByText('Olá, Otávio').waitFor();
});
