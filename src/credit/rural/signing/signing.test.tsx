/*
 * Signs a contract through the real screens, with the sandbox as the bank and a gateway before it
 * that can replace answers and counts requests. Most tests first change an answer and then open
 * the contract, since its state and statement are loaded once, on opening. What matters is that
 * nobody signs unread documents, and that a lost answer leads neither to a false success nor to a
 * second signature.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, pressEnter, pressLabel, routes, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, rewritten, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { requestSignContract } from '../../signing/operations';
import { ProposalState } from '../codes';
import { requestLoansList } from '../operations';
import { ruralCreditOf } from '../register/sandbox';
import { enterRural } from '../testing';
import { requestContractProposalStratum } from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is 10 January 2027, at noon.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Signing moves a proposal to the operations, so each test needs a bank of its own.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
async function open() {
  const farmer = await enterRural(() => sandbox.logIn('sebastiao'), 'TrackingTabBar', { numeroUnicoOperacao: 60_102 });
  await press('Ler e assinar');
  return farmer;
}

/**
 * Waits until the document has really opened. Otherwise "Voltar" could be pressed on the signing
 * screen itself and leave it.
 */
async function read(name: string) {
  await press(name);
  await waitFor(() => expect(routes().at(-1)?.name).not.toBe('ContractSigningScene'));
  await pressLabel('Voltar');
  await waitFor(() => expect(routes().at(-1)?.name).toBe('ContractSigningScene'));
}

/**
 * Reads two documents, which is enough only if the bank doesn't require the statement.
 */
async function readAndSign() {
  await read('Cédula Rural Pignoratícia');
  await read('Condições Gerais do Crédito Rural');
  fireEvent.click(await screen.findByRole('checkbox'));
  await press('Assinar');
  await type('Senha de 6 dígitos', '112233');
  await pressEnter();
}

test('the contract can only be signed after reading all of it, including its statement', async () => {
  // The proposal is changed before the screen opens, because the summary is calculated when it's
  // requested.
  const asked = ruralCreditOf(sandbox.bank, sandbox.bank.customers.sebastiao).proposals.find(({ number }) => number === 60_102);
  if (asked) asked.insurances = [{ number: 1, code: 41, name: 'Seguro penhor', part: 6, isFinanced: true }];
  const farmer = await open();
  await see('R$ 1.243,80, junto com o financiamento');
  await read('Cédula Rural Pignoratícia');
  await read('Condições Gerais do Crédito Rural');
  // Two of the three documents are read, so the statement is still missing.
  await see('Falta abrir 1 documento para continuar.');
  await read('Extrato da proposta');
  fireEvent.click(await screen.findByRole('checkbox'));
  await press('Assinar');
  await type('Senha de 6 dígitos', '112233');
  await pressEnter();
  await see('Contrato assinado');
  expect(gateway.sent(requestSignContract)).toBe(1);
  expect(ruralCreditOf(sandbox.bank, farmer).operations[0]).toMatchObject({ number: 60_102 });
  await press('Ver minhas propostas');
  await see('Proposta 60102');
});

test("nobody can sign if a required statement is missing, and one that isn't required isn't requested", async () => {
  // Neither the flag nor the HTML is there. Only a clear "N" spares the customer the statement, so
  // this has to fail and not pass for a contract without one.
  gateway.at(requestContractProposalStratum, answering(200, { retornoFormularioFMC: {} }));
  await open();
  await see('Não foi possível carregar');
  expect(screen.queryByText('Assinar')).toBeNull();
  // The same contract loads once the flag is "N", and now just the two other documents are left to
  // read.
  gateway.at(requestContractProposalStratum, answering(200, { retornoFormularioFMC: { exibeExtrato: 'N' } }));
  await press('Tentar de novo');
  await see('Falta abrir 2 documentos para continuar.');
});

test("a lost signature isn't taken for a success if the proposal already had the code of a signed contract", async () => {
  gateway.at(requestContractProposalStratum, answering(200, { retornoFormularioFMC: { exibeExtrato: 'N' } }));
  // Every proposal in the list has the code of a signed contract before the signature, so finding
  // it afterwards proves nothing, and `findSigned` gives up without asking again.
  gateway.at(
    requestLoansList,
    rewritten((name, value) => (name === 'codigoEstadoProposta' ? ProposalState.CONTRACTED : value)),
  );
  gateway.at(requestSignContract, answering(504));
  await open();
  await readAndSign();
  await see(/^Ainda não sabemos se deu certo/);
});

test("if the response to a signature was lost it's looked up, and never sent twice", async () => {
  gateway.at(requestContractProposalStratum, answering(200, { retornoFormularioFMC: { exibeExtrato: 'N' } }));
  // `pass()` lets the signature reach the bank, and only then is the answer replaced with a 504.
  // The proposal's state has changed in the meantime, which is how `findSigned` recognises the
  // success.
  gateway.at(requestSignContract, async (pass) => {
    await pass();
    return answering(504)(pass);
  });
  await open();
  await readAndSign();
  await see('Contrato assinado');
  // One request in total: the success came from looking it up, not from signing again.
  expect(gateway.sent(requestSignContract)).toBe(1);
});
