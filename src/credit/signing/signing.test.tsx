/*
 * Tests the signing of credit documents, first the matching of files on its own and then two
 * journeys through the screens against the sandbox. Both journeys leave a working capital proposal
 * unsigned and take it up again from the pending signatures. Single requests are given other
 * answers at the gateway, always before the press that sends them.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, pressLabel, see, seeScreen } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, rewritten, sandbox } from '@/journeys/testing';
import { unsignedFor } from '@/sandbox';
import { givePassword } from '../testing';
import { getGuaranteesContracting } from '../working-capital/operations';
import { prepareWorkingCapital, readAndSend, simulate } from '../working-capital/testing';
import {
  reprocessDocumentsList,
  requestContractProposalStatement,
  requestListPendingProposalDocuments,
  requestSignContract,
} from './operations';
import { filesOf } from './signing';

prepareWorkingCapital();

// Each row has a title, the required names, the names in the dossier and the expected result. In
// the third row, B is found by name, which leaves one file for one document, so A gets file 2.
test.each([
  ['in the order of the dossier, which has no names', ['A', 'B'], [undefined, undefined], ['A1', 'B2']],
  ['by name', ['A', 'B'], ['B', 'C', 'A'], ['A3', 'B1']],
  ['by name, and the rest by what is left', ['A', 'B'], ['B', 'a.pdf'], ['A2', 'B1']],
  ['all of the dossier, if nobody can tell which', ['A'], [undefined, undefined], ['Documento 11', 'Documento 22']],
  ['without their names', [undefined, undefined], ['A', 'B'], ['Documento 11', 'Documento 22']],
  ['all of the dossier, if it names them in another way', ['A'], ['a.pdf', 'b.pdf'], ['Documento 11', 'Documento 22']],
  ['not at all, if one is missing', ['A', 'B'], ['A'], ['A1', 'B']],
])('the documents to sign are found %s', (_, required, stored, found) => {
  const named = (nomeDocumentoSistema?: string) => ({ nomeDocumentoSistema });
  const dossier = stored.map((name, place) => ({
    ...named(name),
    numeroSequencialDocumento: place + 1,
    numeroVersaoDocumento: 1,
    exibirMarcaDagua: false,
    textoExibicaoMarcaDagua: '',
  }));
  const files = filesOf(required.map(named), dossier);
  // The file's number is glued to the name: "A3" is document A with the third file, "Documento 11"
  // is "Documento 1" with the first. A bare "B" has no file.
  expect(files.map(({ name, file }) => name + (file?.numeroSequencialDocumento ?? ''))).toEqual(found);
});

test('an abandoned proposal can be signed among the pending operations, even if additional requests fail', async () => {
  const { account, before } = await simulate('5.000,00');
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await seeScreen('DocumentsContractingGiro');
  gateway.at(requestListPendingProposalDocuments, answering(500));
  gateway.at(reprocessDocumentsList, answering(500));
  gateway.at(getGuaranteesContracting, answering(500));
  // The amount differs from the sandbox's own, so seeing it later proves that the screen shows the
  // bank's statement although the other requests have failed.
  gateway.at(
    requestContractProposalStatement,
    rewritten((name, value) => (name === 'valorSeguro' ? 120 : value)),
  );
  KovNavigation.navigation?.push('PendingSignatures');
  await press('Contratação de crédito: Capital de giro');
  await see('Algo deu errado, tente novamente mais tarde.');
  await press(/^(ok|fechar)$/i);
  await see('R$ 120,00');
  await see('Não foi possível consultar as garantias agora.');
  // The bank takes each signature only once, so it can be given again.
  gateway.at(requestSignContract, answering(504));
  // A 504 doesn't tell whether the bank has signed, so the customer must read that the outcome is
  // unknown, not that it failed.
  await readAndSend('Cédula de Crédito Bancário', 'Declaração de Uso dos Recursos');
  await see(/^Ainda não sabemos/);
  await press(/^(ok|fechar)$/i);
  gateway.at(requestSignContract, lostAfter);
  await press('Assinar');
  await givePassword();
  await see('Operação confirmada');
  await pressLabel('Fechar');
  await seeScreen('PendingSignatures');
  // The signature went out twice, once for each press, but the list is reprocessed once, as that
  // follows a confirmed signature. Its error 500 didn't disturb the confirmation.
  expect([gateway.sent(requestSignContract), gateway.sent(reprocessDocumentsList)]).toEqual([2, 1]);
  // In cents: 5.000,00 arrived a single time in spite of the two requests.
  expect(account.balance - before).toBe(500_000);
});

test('whoever signs what a colleague has just signed reads that, and can no longer sign', async () => {
  const { customer } = await simulate('5.000,00');
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await seeScreen('DocumentsContractingGiro');
  KovNavigation.navigation?.push('PendingSignatures');
  await press('Contratação de crédito: Capital de giro');
  const [, colleague] = customer.users;
  // The colleague signs at the moment when this user's request reaches the gateway. The screen has
  // thus been loaded with an order that was still open, and `pass` then delivers a signature for
  // one that has ended.
  gateway.at(requestSignContract, (pass) => {
    sandbox.bank.signOrder(customer, unsignedFor(customer, colleague)[0], colleague);
    return pass();
  });
  await readAndSend('Cédula de Crédito Bancário', 'Declaração de Uso dos Recursos');
  // The `s` flag lets the dot match line breaks, as the two sentences may stand on different
  // lines.
  await see(new RegExp(`já foi confirmada.*Quem assinou foi ${colleague.name}`, 's'));
  await press(/^(ok|fechar)$/i);
  // `queryByText` gives null for a missing button where `getByText` would throw.
  await waitFor(() => expect(screen.queryByText('Assinar')).toBeNull());
});
