/*
 * Plays the investment simulator from the amount to the result against the sandbox bank. The tests
 * place a gateway in front of the bank to lose, refuse or rewrite single answers, and then check
 * both the screens and what the bank has recorded. The gateway has to be set up before `simulate`,
 * which logs in and sends the first requests.
 */
import { waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-react-native-investimento';
import { field, prepareStage, press, pressLabel, see, seeStack, type } from '@/journeys/flow/testing';
import { answering, lostAfter, rewritten, standBefore, withoutContent } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { consultFramingSuggestedPortfolioCustomerDetail } from '../order/operations';
import { unsuitableNoticesOf } from '../order/sandbox';
import { contractsOf } from '../plan/contracts/sandbox';
import { nextPortfolioName } from '../plan/contracts/search';
import { enterInvestments, signFor } from '../testing';
import { applyInvestment, recordProposalAccepted, simulateProducts } from './operations';

defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0 in JavaScript, so this is 12 January 2027 at 11:00.
prepareStage(new Date(2027, 0, 12, 11));

let sandbox: ReturnType<typeof startSandbox>;
// A new bank for each test, because purchases, contracts and notices would otherwise carry over to
// the next one.
beforeEach(() => {
  sandbox = startSandbox();
});

/**
 * The field reads the digits as cents: "50000" means R$ 500,00. Returns the customer, so that a
 * test can look at accounts and contracts afterwards.
 */
async function simulate(amount: string) {
  const marina = await enterInvestments(() => sandbox.logIn('marina'), 'AmountPeriodEntryScreen');
  await type('Valor a investir', amount);
  await press('Simular');
  return marina;
}

// The next number is one above the highest in use, not the count of portfolios: 2 and 7 lead to 8.
// Upper and lower case don't matter, a longer name around the words still counts, and a missing
// name is skipped.
test.each([
  [[], 1],
  [['Viagem', undefined], 1],
  [['Carteira Sugerida 2', 'CARTEIRA SUGERIDA 7', 'Viagem'], 8],
  [['Minha carteira sugerida 12'], 13],
])('after %j the next portfolio is number %i', (names, number) => {
  expect(nextPortfolioName(names)).toBe(`CARTEIRA SUGERIDA ${number}`);
});

test('a product outside the investor profile is bought after an agreement, once even if the answer gets lost, and the bank is notified', async () => {
  const gateway = standBefore(sandbox.bank);
  gateway.at(applyInvestment, lostAfter);
  const marina = await simulate('50000');
  // Read after the simulation and before the purchase, so that the difference below is the
  // purchase alone.
  const before = marina.accounts[0].balance;
  await press('PREFERIDOS');
  await press('Ações Dividendos');
  await see('D+3');
  await press(/quero investir fora do meu perfil/);
  await press(/^Investir R\$/);
  await see('Investimento realizado');
  // One request and a debit of 50,000 cents: the lost answer led neither to a second order nor to
  // an error on the screen.
  expect([gateway.sent(applyInvestment), before - marina.accounts[0].balance]).toEqual([1, 50_000]);
  // The notice goes out without holding up the result screen, so it may reach the bank a moment
  // later.
  await waitFor(() => expect(unsuitableNoticesOf(marina)).toHaveLength(1));
  // The result stands alone in the stack, so going back can't lead to the confirmation and a
  // second purchase.
  await seeStack('ApplicationPerformedSimulatorScene');
});

test("customers can invest outside their profile although the bank refuses to say which products don't suit it", async () => {
  // Only the details of the unsuitable products are refused. The agreement still has to be asked
  // for, and the purchase has to go through after it.
  standBefore(sandbox.bank).at(consultFramingSuggestedPortfolioCustomerDetail, answering(422, { error: 'Sem detalhes' }));
  await simulate('50000');
  await press('PREFERIDOS');
  await press('Ações Dividendos');
  await press(/quero investir fora do meu perfil/);
  await press(/^Investir R\$/);
  await see('Investimento realizado');
});

test("a deposit has no fund's terms to accept, even if the bank says that none have been signed; an empty answer means that it's bought", async () => {
  const gateway = standBefore(sandbox.bank);
  gateway.at(applyInvestment, withoutContent);
  // Changes the field wherever it occurs in the simulation's answer, and leaves all other values
  // as they are.
  gateway.at(
    simulateProducts,
    rewritten((name, value) => (name === 'indicadorAssinaturaTermoAdesao' ? 'N' : value)),
  );
  await simulate('100000');
  await press('CDB Liquidez Diária');
  // No agreement is pressed before investing, which would fail if the deposit asked for one.
  await press(/^Investir R\$/);
  await see('Investimento realizado');
});

test('a suggested portfolio becomes a contract, even if a later step fails', async () => {
  const gateway = standBefore(sandbox.bank);
  // Fails the step that comes after the investment, so that the money is already invested by then.
  gateway.at(recordProposalAccepted, answering(500));
  const marina = await simulate('100000');
  await press('Carteira sugerida');
  await press('Continuar');
  await press('Li e aceito as condições de adesão');
  await signFor(/^Investir R\$/);
  await see('Investimento realizado');
  // The newest contract is the last one. It gets number 1, as this customer has no other suggested
  // portfolio yet.
  expect(contractsOf(marina, sandbox.bank).at(-1)?.name).toBe('CARTEIRA SUGERIDA 1');
  // The screen doesn't wait for this request, so the test has to. A single one is expected, as the
  // failure isn't followed by another attempt.
  await waitFor(() => expect(gateway.sent(recordProposalAccepted)).toBe(1));
  // The portfolio suits the customer, so no notice about unsuitable products may exist.
  expect(unsuitableNoticesOf(marina)).toEqual([]);
});

test('without enough money no product opens, and the simulator starts again', async () => {
  // R$ 990.000,00, which is more than the account holds. The simulation itself still works, as the
  // amount is compared with the balance only when a product is opened.
  await simulate('99000000');
  await press('CDB Liquidez Diária');
  await see('Saldo insuficiente');
  await press('ENTENDI');
  // Still on the list after the message: the confirmation was never opened.
  await seeStack('AmountPeriodEntryScreen', 'ProductSuggestionTabs');
  await pressLabel('Voltar');
  // Coming back gives the screen the focus again, which replaces the amount field with an empty
  // one. That happens shortly after the press, hence the wait.
  await waitFor(async () => expect(await field('Valor a investir')).toHaveProperty('value', ''));
});
