import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, type } from '@/journeys/flow/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';

prepareCards();

test('an e-mail address is added, refused when added again, changed and deleted', async () => {
  await logInWithCard('rafael');
  await openCards('MyRegister');
  await press('Adicionar e-mail');
  await type('E-mail', 'rafael@exemplo.com.br');
  await press('Salvar');
  await see('Este e-mail já está no seu cadastro');
  await press(/^entendi$/i);
  await type('E-mail', 'Rafa@exemplo.com.br');
  await press('Salvar');
  await press('rafa@exemplo.com.br');
  await see('Alterar e-mail');
  await type('E-mail', 'dias@exemplo.com.br');
  await press('Salvar');
  await press('dias@exemplo.com.br');
  expect(screen.queryByText('rafa@exemplo.com.br')).toBeNull();
  await press('Excluir e-mail');
  await press('Confirmar');
  await see('E-mail excluído');
  await waitFor(() => expect(screen.queryByText('dias@exemplo.com.br')).toBeNull());
});
