import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, see, seeScreen } from '@/journeys/flow/testing';
import { answering, gateway } from '@/journeys/testing';
import { prepareWorkingCapital, readAndSign, simulate } from '../working-capital/testing';
import { reprocessDocumentsList, requestListPendingProposalDocuments, requestSignContract } from './operations';

prepareWorkingCapital();

test('an abandoned proposal can be signed among the pending operations, even if additional requests fail', async () => {
  const { account, before } = await simulate('5.000,00');
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await seeScreen('DocumentsContractingGiro');
  gateway.at(requestListPendingProposalDocuments, answering(500));
  gateway.at(reprocessDocumentsList, answering(500));
  KovNavigation.navigation?.push('PendingSignatures');
  await press('Contratação de crédito');
  await see('Algo deu errado, tente novamente mais tarde.');
  await press(/^(ok|fechar)$/i);
  await readAndSign('Cédula de Crédito Bancário', 'Declaração de Uso dos Recursos');
  expect([gateway.sent(requestSignContract), gateway.sent(reprocessDocumentsList)]).toEqual([1, 1]);
  expect(account.balance - before).toBe(500_000);
});
