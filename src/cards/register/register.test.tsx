import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, without, withoutEntries } from '@/journeys/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';
import { deleteEmailRequest, getAddress, getEmailsRequest, getPhone } from './operations';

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

test('after a deletion whose answer was lost, the customer sees in the list that the address is gone', async () => {
  await logInWithCard('rafael');
  await openCards('MyRegister');
  await press('Adicionar e-mail');
  await type('E-mail', 'rafa@exemplo.com.br');
  await press('Salvar');
  await press('rafa@exemplo.com.br');
  gateway.at(deleteEmailRequest, lostAfter);
  await press('Excluir e-mail');
  await press('Confirmar');
  await see(/^Ainda não sabemos/);
  await press(/^ok$/i);
  await see('Adicionar e-mail');
  await waitFor(() => expect(screen.queryByText('rafa@exemplo.com.br')).toBeNull());
});

test("a saved address isn't reported as a failure if only the list can't be loaded", async () => {
  await logInWithCard('rafael');
  gateway.at(getEmailsRequest, answering(422, { error: 'Cliente sem e-mail' }));
  await openCards('MyRegister');
  await see('Cliente sem e-mail');
  await press('Adicionar e-mail');
  await type('E-mail', 'rafa@exemplo.com.br');
  await press('Salvar');
  await see('E-mail adicionado');
});

test('contacts count as missing, not as unavailable, if there are none', async () => {
  await logInWithCard('rafael');
  for (const list of [getEmailsRequest, getPhone, getAddress]) gateway.at(list, withoutEntries);
  await openCards('MyRegister');
  await see('Você ainda não tem e-mail cadastrado');
  expect(screen.queryByText(/todos os seus contatos/)).toBeNull();
});

test("changing an address keeps its permissions, even if the bank hasn't told them, and the main one stays the main one", async () => {
  await logInWithCard('rafael');
  await openCards('MyRegister');
  await press('rafael@exemplo.com.br');
  await press('Informativos');
  gateway.at(getEmailsRequest, without('listaPermissao'));
  await press('Salvar');
  await press('rafael@exemplo.com.br');
  await type('E-mail', 'dias@exemplo.com.br');
  gateway.at(getEmailsRequest);
  await press('Salvar');
  await press('dias@exemplo.com.br');
  const isOn = (name: string) => screen.getByRole<HTMLInputElement>('switch', { name }).checked;
  expect([isOn('Informativos'), isOn('Usar como principal')]).toEqual([true, true]);
});
