/*
 * Walks through the FGTS journey with sandbox customers, from the choice of years to the
 * signature, and covers the refusals on the way. Each test enters the journey through
 * `enterCredit`, and some replace the answer of a single operation with `gateway.at`. The bank's
 * clock is moved by hand, which makes instalments fall due or costs change at a chosen moment.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { press, routes, see } from '@/journeys/flow/testing';
import { answering, gateway, reversed, sandbox } from '@/journeys/testing';
import { CreditCloudJourneyService } from '../contracting/back-end/operations';
import { convertNumberOperation } from '../shared/format';
import { authorise, conclude, enterCredit, newestLoan, preparePersonalCredit, signContract } from '../testing';
import {
  consultarComprovantesFgtsTeto,
  registrarPropostaContratacaoAntecipacaoFgtsCloudV1,
  simularAnosFgtsOperacaoTeto,
} from './operations';

preparePersonalCredit();

const FGTS = 'CentralCreditFGTSAnticipation';

// The two halves depend on each other: the sandbox looks at ten years, here 2027 to 2036, and the
// first loan takes three of them. That leaves 2030 to 2036 for the ceiling.
test('three years are paid in advance, the fund repays them, and the credit ceiling gets the rest', async () => {
  const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
  const marina = await enterCredit('marina', FGTS);
  await see('2029');
  await press('Continuar');
  await conclude('Autorizo o desconto das parcelas');
  const first = newestLoan(marina);
  expect(first.instalments.map(({ due }) => due.getFullYear())).toEqual([2027, 2028, 2029]);

  await enterCredit('marina', FGTS);
  // The contract number appears once for each advanced year.
  expect(await see(convertNumberOperation(first.contract))).toHaveLength(3);
  // The answer arrives with the latest year first. Unless it is sorted on reading, the summary
  // further down would say "2036 a 2030".
  gateway.at(simularAnosFgtsOperacaoTeto, reversed);
  await press('Antecipar o máximo');
  await see('2036');
  await press('Continuar');
  await press('Autorizo o desconto das parcelas');
  await press('Autorizar e continuar');
  await see('2030 a 2036');
  await signContract();
  gateway.at(consultarComprovantesFgtsTeto, answering(422));
  await press('Acompanhar proposta');
  await see(/Tente novamente mais tarde/);
  expect(events).toHaveBeenCalledWith('CDC_FGTS', expect.stringMatching(/^Erro ao recuperar comprovante: /), 'ON_ERROR');

  sandbox.bank.clock.advance(150);
  expect(first.instalments[0].paid).toBe(first.instalment);
  const moved = marina.accounts[0].entries.filter(({ reference }) => reference === first.contract);
  // The only entry for this contract is the payout, so the instalment wasn't taken from the
  // account.
  expect(moved.map(({ amount }) => amount)).toEqual([first.amount]);
});

test('whoever signs on a later day reads that the cost has changed, and nothing is lent', async () => {
  const marina = await enterCredit('marina', FGTS);
  const before = marina.loans.length;
  await press('Continuar');
  await authorise('Autorizo o desconto das parcelas');
  // The instalment was told on the previous day. `lend` in the sandbox quotes it again at the
  // signature and refuses if it differs.
  sandbox.bank.clock.advance(1);
  await signContract();
  await see(/O custo da antecipação mudou/);
  expect(marina.loans).toHaveLength(before);
});

test('the credit ceiling is only a proposal while the bank is still processing it', async () => {
  gateway.at(CreditCloudJourneyService.effectiveReceptionProposalV3, answering(200, { mensagem: 'Proposta recebida' }));
  await enterCredit('marina', FGTS);
  await press('Antecipar o máximo');
  await press('Continuar');
  await authorise('Autorizo o desconto das parcelas');
  await signContract();
  await see('Proposta enviada');
  // There is no document yet, but the customer can follow the proposal.
  await see('Acompanhar proposta');
  // A plain string has to match the whole text, so "Proposta enviada" doesn't count here.
  expect(screen.queryByText('Proposta')).toBeNull();
});

test("shows why the fund doesn't allow it, and stops customers without an account", async () => {
  await enterCredit('bento', FGTS);
  await see('Escolha o saque aniversário');
  await enterCredit('rafael', FGTS);
  await press('Continuar');
  await see('Fluxo não correntista ainda não foi implementado.');
  // Still a single route, so the contracting never opened.
  expect(routes()).toHaveLength(1);
});

test('if the fund only refuses when it gets the proposal, the customer learns why', async () => {
  // The refusal comes inside a successful answer with status 200, so it is `check` in the
  // operations that turns the code into an error.
  gateway.at(registrarPropostaContratacaoAntecipacaoFgtsCloudV1, answering(200, { codigoRetorno: '0016' }));
  await enterCredit('marina', FGTS);
  await press('Continuar');
  await see(/As datas dos seus saques mudaram/);
  await press(/^ok$/i);
  await waitFor(() => expect(routes()).toHaveLength(1));
});
