/*
 * Checks the company's address screens from the list to the feedback page against the sandbox
 * bank, and then the pure functions that interpret the bank's answers. The first test runs through
 * the real registration screens with a placeholder home screen, and its steps build on each other:
 * the refused address has to be deleted before the remaining one is edited. The other tests call
 * readAnswer, getDocumentStatus and lacksProof directly.
 */
import { cleanup, render, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation, pressBack } from '@/core/navigation';
import { field, prepareStage, press, see, type } from '@/journeys/flow/testing';
import '@/ui-kit/register';
import { findAddress } from '@/journeys/address/operations';
import { answering, standBefore } from '@/journeys/testing';
import { addressesOf, startSandbox } from '@/sandbox';
import { registrationScreens } from '../../screens';
import type { BankAddress } from '../operations';
import { getDocumentStatus, lacksProof, RETAIL_COMPANY_CODE } from './status';
import { readAnswer } from './steps';

prepareStage(new Date(2026, 4, 20, 12));
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, ...registrationScreens } });

test('a company sees why a proof was rejected, deletes that address, and changes the other one', async () => {
  const { bank, logIn } = startSandbox();
  // Kept for the whole test: the deletion and the change made through the screens are both checked
  // on this same array.
  const list = addressesOf(await logIn('aurora'));
  // The company keeps its postal code, so it can change the rest even if the bank no longer finds it.
  standBefore(bank).at(findAddress, answering(404, { error: 'CEP não encontrado' }));
  render(<BundleStage />);
  await see('Início');
  KovNavigation.navigation?.navigate('RegistrationAddresses');
  await press('Recusado');
  await press('Ver o motivo da recusa');
  await see('O comprovante tem mais de 90 dias.');
  pressBack();
  await press('Recusado');
  await press('Excluir');
  await press('CONFIRMAR');
  await waitFor(() => expect(list).toHaveLength(1));

  await press('CLS 112 Bloco C, 14');
  await press('Editar');
  await field(/^Número/);
  // The surrounding spaces are deliberate: the address is expected to be stored as "Rua Nova",
  // which covers the trimming in toRequest.
  await type(/^Rua, avenida/, ' Rua Nova ');
  await see('Próprio');
  await press('Continuar');
  await see('Salvar endereço');
  // Going back from the confirmation has to ask first, and answering no has to leave the screen
  // usable for saving.
  pressBack();
  await see('Deseja cancelar a atualização do endereço?');
  await press('NÃO');
  await press('Salvar endereço');
  await see('Falta um comprovante');
  await press('Enviar comprovante');
  await see('Envie um comprovante deste endereço');
  expect(KovNavigation.navigation?.getState().routes.at(-1)?.params).toMatchObject({ address: { numeroSequencialEndereco: 1 } });
  // The postal code lookup answers with 404 here, so the town code can only come from the stored
  // address.
  expect(list).toMatchObject([{ textoLogradouro: 'Rua Nova', numeroCep: '70385530', codigoMunicipioEndereco: 5300108 }]);
  cleanup();
});

test('while a proof is pending, several messages are combined into one, except the one that asks for permission', () => {
  const listaOcorrencia = [
    { codigoOcorrencia: 1, textoOcorrencia: 'Um' },
    { codigoOcorrencia: RETAIL_COMPANY_CODE, textoOcorrencia: 'Varejo' },
    { codigoOcorrencia: 2 },
    { codigoOcorrencia: 3, textoOcorrencia: 'Dois' },
  ];
  // Both readings get the same four messages, so only the pending flag can explain the difference.
  const read = (pendenciaComprovante: string) => readAnswer({ pendenciaComprovante, quantidadeOcorrencia: 4, listaOcorrencia });
  // The entry without a text adds nothing, and the retail code is left out of the message but sets
  // needsPermission, as three of the four entries remain.
  expect(read('S')).toEqual({ isProofPending: true, needsPermission: true, message: 'Um.  Dois.  ' });
  expect(read('N')).toEqual({ isProofPending: false, needsPermission: false, message: '' });
});

test('a rejected proof takes precedence over one that is being examined, which prevents new documents', () => {
  const refused = { notificacaoEntregaDocumento: { tipoNotificacao: 'ERROR' } } as BankAddress;
  const analysed = { notificacaoEntregaDocumento: { tipoNotificacao: 'INFO' }, codigoNotificacao: 4 } as BankAddress;
  for (const list of [
    [refused, analysed],
    [analysed, refused],
  ]) {
    expect(getDocumentStatus(list, true)).toEqual({ address: refused, allowSendNewDocument: false });
  }
  // With no addresses nothing is in analysis, so the permission alone decides.
  expect([true, false].map((may) => getDocumentStatus([], may).allowSendNewDocument)).toEqual([true, false]);
});

test('a proof can be sent if the code of the notification asks for it, even if its type is unknown', () => {
  const notified = (codigoNotificacao: number) =>
    ({ notificacaoEntregaDocumento: { tipoNotificacao: 'PENDENTE' }, codigoNotificacao }) as BankAddress;
  // An unknown type counts as registered, so these results come from the codes alone.
  expect([0, 1, 2, 3, 4, 5].filter((code) => lacksProof(notified(code)))).toEqual([2, 3, 5]);
});
