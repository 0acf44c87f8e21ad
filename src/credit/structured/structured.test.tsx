/*
 * Walks through secured loans from the offer to the signed contract, against the sandbox bank. The
 * first test follows the pledges until repayment; the second replaces some of the bank's answers
 * to reach the fallbacks.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, pressLabel, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { freeOf, investing } from '@/sandbox';
import { consultarResumoPropostaContratacaoV2 } from '../contracting/back-end/operations';
import { getCreditLinesForClient } from '../lines/operations';
import { askFor, conclude, enterCredit, newestLoan, preparePersonalCredit, takeInstalments } from '../testing';
import { calcularBloqueio } from './operations';

preparePersonalCredit();

test("investments serve as security if they cover the loan, and stay blocked until it's repaid", async () => {
  const marina = await enterCredit('marina');
  const [, forGoal] = marina.investments;
  // An investment with a purpose can't be pledged, so it must be absent from the choices below and
  // stay at zero in the blocked amounts.
  investing.setAside(marina, forGoal, 'goal 1');
  await press('Crédito com garantia');
  await askFor('5.000,00');
  await press('Ver parcelas');
  await takeInstalments(24);
  await press('LCI Aplix');
  expect(screen.queryByText(forGoal.name)).toBeNull();
  await press('Continuar');
  // One investment doesn't cover the loan, so the step shows the shortfall and stays open for a
  // second choice.
  await see(/^Faltam R\$.* de garantia$/);
  await press(/^Entendi$/i);
  await press('CDB Liquidez Diária');
  await press('Continuar');
  await conclude();
  await see('Ver contrato');

  const loan = newestLoan(marina);
  // A function, because it is read again after the repayment.
  const blocked = () => marina.investments.map((investment) => investment.balance - freeOf(investment));
  // The first investment gives its full capacity and the third only the remainder, so together
  // they block exactly the financed total.
  expect(blocked()).toEqual([286_239, 0, loan.financed - 286_239]);
  const [account] = marina.accounts;
  // The first investment is pledged up to 90% of its value, which leaves roughly 318 reais free,
  // less than the 1,000 requested here.
  expect(() => sandbox.bank.redeem({ account, product: marina.investments[0], amount: 100_000 })).toThrow(/garantia/);
  sandbox.bank.repay({ loan, numbers: loan.instalments.map(({ number }) => number) });
  expect(blocked()).toEqual([0, 0, 0]);
});

test('the limits are an offer even if the bank lists no credit lines, and has a summary only after it knows the security', async () => {
  gateway.at(getCreditLinesForClient, answering(200, undefined));
  // The condition is evaluated for each request, so the summary fails until a request names
  // guarantees and then reaches the sandbox.
  gateway.at(consultarResumoPropostaContratacaoV2, (pass) =>
    gateway.lastTo(consultarResumoPropostaContratacaoV2).listaGarantia
      ? pass()
      : answering(422, { error: 'Informe as garantias' })(pass),
  );
  // In reais, and above the loan of 1,000: the step has no summary yet, so it takes the larger
  // figure and blocks 110,000 cents.
  gateway.at(calcularBloqueio, answering(200, { valorBloqueio: 1100 }));
  const marina = await enterCredit('marina');
  await press('Crédito com garantia');
  await askFor('1.000,00');
  await press('Vencimento da primeira parcela');
  await pressLabel('Próximo');
  await pressLabel('Próximo');
  await press('10');
  await press(/^confirmar$/i);
  await press('Ver parcelas');
  await takeInstalments(24);
  await press('CDB Liquidez Diária');
  await press('Continuar');
  await conclude();
  // The amount is in cents, so this is the 1.000,00 typed above.
  expect(newestLoan(marina)).toMatchObject({ amount: 100_000, line: { code: 2102 } });
});
