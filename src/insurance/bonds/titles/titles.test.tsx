/*
 * Runs the bond screens and operations against the sandbox bank. `gateway.at` replaces the answer
 * of one operation until it is called again, and without a second argument the sandbox answers
 * once more. `clock.advance` moves the bank's days, which changes draws, payments and worth.
 * Customers, accounts and bonds are the bank's own objects, so the tests compare them directly
 * before and after, in cents.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { Money } from '@/core/text';
import { press, routes, see, type } from '@/journeys/flow/testing';
import { answering, gateway, lostAfter, sandbox, without, withoutContent } from '@/journeys/testing';
import { bonds } from '@/sandbox';
import { enterInsurance, prepareInsurance, signUntil } from '../../testing';
import {
  cancelarProposta,
  consultarProposta,
  consultarSaldo,
  consultarSorteioVespan,
  consultarTituloLegado,
  dadosCliente,
  efetivarReaplicacaoTitulos,
  efetivarResgateParcial,
  efetivarResgateTotal,
  getRedeemData,
  listarTitulosLegado,
  registrarCartaDesistenciaRenovacao,
  validarResgateParcial,
  validarResgateTotal,
} from '../operations';
import { loadTitles } from './queries';
import { amongTitleRequests, amountProblem, obstaclesIn } from './redemption';

prepareInsurance();

/**
 * Returns the customer along with opening the list, so a test can read balances and bonds that its
 * presses change.
 */
const enter = () => enterInsurance('marina', 'CapTitlesScreen');

test('a partial redemption can be exactly the minimum or the maximum', () => {
  // One cent below the minimum, both limits themselves, and one cent above the maximum.
  const problems = [50.49, 50.5, 200, 200.01].map((amount) =>
    amountProblem(Money.cents(amount), { valorMinimoResgate: 50.5, valorMaximoResgate: 200 }),
  );
  expect(problems).toEqual(['Valor mínimo a resgatar é 50.5', undefined, undefined, 'Valor máximo a resgatar é 200']);
  // A minimum of 0 is replaced by 0.01, so redeeming nothing is still a problem.
  expect(amountProblem(0, { valorMinimoResgate: 0 })).toBeTruthy();
});

test('the total redemption needs a yes if the cancellation could not be checked, and stops at an obstacle; if nothing is against it, the bond is cancelled', async () => {
  const { document } = (await enter()).mainHolder;
  // These checks carry the proposal and the holder's document in their path, so the path is built
  // from the customer who logged in.
  const check = (name: string) => ({ path: `/qor-otc/api/${name}/700101/${document}` });
  const [cancellation, redemption] = [check('v1/verificarCancelamentoProposta'), check('v2/validarResgateTotal')];
  const listaMatrizOcorrencia = [{ textoOcorrencia: 'Há uma parcela em processamento.' }];
  const hindered = answering(200, { quantidadeOcorrencia: 1, listaMatrizOcorrencia });
  // No limits are given, so the single obstacle is what makes `hasRoom` false and hides the
  // partial redemption.
  gateway.at(validarResgateParcial, hindered);
  // A failure isn't a refusal: the row stays, and pressing it leads to the question whether to
  // redeem without knowing.
  gateway.at(cancellation, answering(500));
  for (const text of ['700101 · Ativo', 'Resgate Total / Cancelamento']) await press(text);
  await press('Agora não');
  // Declining has to end the action before the redemption is even checked.
  expect(gateway.sent(redemption)).toBe(0);

  gateway.at(redemption, hindered);
  await press('Resgate Total / Cancelamento');
  await press('Ir para o resgate total');
  await see('Há uma parcela em processamento.');
  expect(screen.queryByText('Resgate parcial')).toBeNull();
  // The obstacle must keep the customer on the page of the bond, although they agreed to go on.
  expect(routes().at(-1)?.name).toBe('CapTitleScreen');
  await press(/^Entendi$/i);
  await press('Fale com a Tallir');
  await see(/0800/);
  await press(/^Entendi$/i);

  // Here the insurer sends null instead of an empty list. It has to count as no obstacle, which
  // leads to cancelling.
  gateway.at(cancellation, answering(200, { sb199DadosRpst: { mtOcr: { ocr: null } } }));
  await press('Resgate Total / Cancelamento');
  await see('Cancelar este título?');
});

test("a list of accounts that comes along doesn't stand in the way of a redemption", async () => {
  await sandbox.logIn('marina');
  // `obstaclesIn` counts the list of occurrences and falls back to an empty one, so an account in
  // the answer adds nothing.
  gateway.at(validarResgateTotal, answering(200, { listaConta: [{}] }));
  expect(obstaclesIn(await validarResgateTotal({ proposal: 700_101, cpf: '1' }))).toBe(0);
});

test('a number that is drawn brings its prize once, and the bond says so', async () => {
  // Moved before entering, so that a draw has already been held when the page loads.
  sandbox.bank.clock.advance(31);
  const { accounts } = await enterInsurance('teresa', 'CapTitlesScreen');
  await press('700104 · Ativo');
  await see('Sorteado');
  // More time passes after the win, and a prize paid again in these days would make the count 2.
  sandbox.bank.clock.advance(60);
  expect(accounts[0].entries.filter(({ description }) => description === 'Prêmio de capitalização')).toHaveLength(1);
});

test('if one of the two systems fails, the bonds of the other are shown, and the customer can try again', async () => {
  // The newer system still answers, so there are data and an error together.
  gateway.at(listarTitulosLegado, answering(503));
  await enter();
  await see(/^700102/);
  await see('Podem faltar títulos');
  // Takes the failure away again, so the retry gets the sandbox's own answer.
  gateway.at(listarTitulosLegado);
  await press('Tentar de novo');
  await see('700101 · Ativo');
  expect(screen.queryByText('Podem faltar títulos')).toBeNull();
});

test('whoever may not buy bonds any more still finds and redeems those they have', async () => {
  // This refusal is about buying. Finding the holder, which the list and the redemptions rely on,
  // must still succeed.
  gateway.at(dadosCliente, answering(422, { error: 'Cliente não pode adquirir títulos' }));
  await enter();
  await press('700101 · Ativo');
  await press('Resgate parcial');
  await see('Onde quer receber?');
  // Investing again is open to this customer too, so that page has to load as well.
  await enterInsurance('marina', 'ReapplicationScreen');
  await see('Quais títulos quer reaplicar?');
});

test('a new bond can be cancelled before anything has been saved in it, but not one that has ended', async () => {
  const marina = await enter();
  const { id } = sandbox.bank.openBond({ owner: marina, plan: bonds.findPlan(361), payer: { account: marina.accounts[0] } });
  // With a balance of 0, `loadTitle` has to ask whether the bond can be cancelled. The balance
  // stays at 0 for the whole test, so that check alone makes the difference between the two
  // visits.
  gateway.at(consultarSaldo, answering(200, { valorSaldo: 0 }));
  await press(`${id} · Ativo`);
  await press('Resgate Total / Cancelamento');
  await press('Cancelar título');
  await signUntil('Título cancelado');
  for (const text of ['Ver meus títulos', `${id} · Cancelado`]) await press(text);
  // This row is on the page of any loaded bond. Waiting for it matters, because the missing row
  // below would also be missing while the page is still loading.
  await see('Fale com a Tallir');
  expect(screen.queryByText('Resgate Total / Cancelamento')).toBeNull();
});

test('in the first week, redeeming a bond brings as much as cancelling it; after that, a tenth is lost', async () => {
  const { bank } = sandbox;
  const marina = await sandbox.logIn('marina');
  const { id } = bank.openBond({ owner: marina, plan: bonds.findPlan(361), payer: { account: marina.accounts[0] } });
  // A function, because the worth has to be asked again after the clock has moved.
  const worth = async () => (await consultarSaldo({ proposal: id })).valorResgate;
  expect(await worth()).toBe(59.9);
  bank.clock.advance(8);
  // A tenth of 59.90 is 5.99, which leaves 53.91.
  expect(await worth()).toBe(53.91);
});

test('each bond is listed once, also if one that was renewed ends after a newer one has begun', async () => {
  const { bank } = sandbox;
  const marina = await sandbox.logIn('marina');
  const { id } = bank.openBond({ owner: marina, plan: bonds.findPlan(361), payer: { account: marina.accounts[0] } });
  bank.clock.advance(45);
  const listed = (await loadTitles()).map(({ numeroProposta }) => numeroProposta);
  expect(listed.filter((each) => each === id)).toEqual([id]);
  // Together with the line above this rules out both a bond listed twice and one left out.
  expect(listed).toHaveLength(marina.bonds.length);
  // The bank may send all of them, whatever the last known one is.
  gateway.at(listarTitulosLegado, answering(200, { listaTitulo: [{ numeroProposta: 9 }, { numeroProposta: 7 }] }));
  // The same two records come for whatever page is asked, so the list must end without repeating
  // them. 9 stays before 7 because `loadTitles` doesn't sort; `useTitles` does.
  expect((await loadTitles()).filter(({ system }) => system === 'Legado').map(({ numeroProposta }) => numeroProposta)).toEqual([
    9, 7,
  ]);
});

test('within a year, a bond takes part in both draws that the sale has promised', async () => {
  const { bank } = sandbox;
  const marina = await sandbox.logIn('marina');
  const plan = bonds.SINGLE_PLANS[0];
  const { id } = bank.openBond({ owner: marina, plan, payer: { account: marina.accounts[0] } });
  // A set, because a draw shows up in several listings: first as the next one, later among the
  // previous ones.
  const prizes = new Set<number>();
  // Reads before each step, so the first listing is that of the opening day and the last one comes
  // after 330 days, still within the year.
  for (let month = 0; month < 12; month += 1) {
    const { listaSorteio = [] } = await consultarSorteioVespan({ proposal: id });
    for (const { valorPremio } of listaSorteio) prizes.add(valorPremio);
    bank.clock.advance(30);
  }
  // Sorting without a function compares as text. That gives the right order here, since the
  // shorter number is the beginning of the longer one.
  expect([...prizes].sort()).toEqual([50_000, 500_000]);
});

test('a bond whose card is blocked says that a payment is missing, until the next one is made', async () => {
  const { bank } = sandbox;
  const marina = await sandbox.logIn('marina');
  const [card] = marina.cards;
  card.isDebitedAutomatically = true;
  const { id } = bank.openBond({ owner: marina, plan: bonds.findPlan(361), payer: { card } });
  const read: unknown[] = [];
  // The card is blocked in the first round and free in the second. 32 days are longer than any
  // month, so each round includes a payment date.
  for (const isBlocked of [true, false]) {
    card.isBlocked = isBlocked;
    bank.clock.advance(32);
    read.push((await consultarTituloLegado({ proposal: id })).textoSituacao);
  }
  expect(read).toEqual(['SEM A ÚLTIMA PARCELA', 'ATIVO']);
});

test('a bond that was paid by card, invested again and then cancelled is returned to the account in use', async () => {
  const { bank } = sandbox;
  const marina = await sandbox.logIn('marina');
  const [[card], [account]] = [marina.cards, marina.accounts];
  const [plan, payer] = [bonds.findPlan(120), { card }];
  const former = bank.openBond({ owner: marina, plan, payer });
  // Opened from the former bond, so there is no purchase on the card that could be reversed,
  // although the payer is still that card.
  const { id, saved } = bank.openBond({ owner: marina, plan, payer, former });
  // Read after both bonds were opened, so the difference below contains nothing but the
  // cancellation.
  const before = account.balance;
  marina.accounts.reverse(); // another account is now the first one
  await cancelarProposta({ numeroProposta: id }, '11223344');
  // `account` still points to the same account after the list was reversed, and `saved` is the
  // amount from before the cancellation.
  expect(account.balance - before).toBe(saved);
});

test('an older bond is partly redeemed and then in full, even if both answers get lost', async () => {
  // The bank carries the orders out and just the answers are lost. The app must recognise that, or
  // a customer who tries again would redeem twice.
  for (const operation of [efetivarResgateParcial, efetivarResgateTotal]) gateway.at(operation, lostAfter);
  const [account] = (await enter()).accounts;
  const before = account.balance;
  await press('700101 · Ativo');
  await press('Resgate parcial');
  // The digits are cents, so this is 80 reais.
  await type(/^Valor a resgatar/, '8000');
  await press('Continuar');
  await see('Selecione uma conta para o crédito');
  await press(/^Entendi$/i);
  for (const text of ['Crédito em conta corrente', 'Continuar']) await press(text);
  // A tenth is lost when redeeming, so 80.00 divided by 0.9 gives 88.89.
  await see(/saem do título cerca de R\$ 88,89/);
  await press('Resgatar');
  await signUntil('Resgate feito');
  // The exact sum shows that the redemption happened once.
  expect(account.balance).toBe(before + 8000);

  for (const text of ['Ver meus títulos', '700101 · Ativo', 'Resgate Total / Cancelamento']) await press(text);
  await see('Onde quer receber?');
  for (const text of ['Crédito em conta corrente', 'Continuar', 'Resgatar']) await press(text);
  await signUntil('Resgate feito');
  // Of 1,080.00, the first redemption took 88.89. The remaining 991.11 are worth 892.00, and with
  // the 80.00 from before that makes 972.00.
  expect(account.balance).toBe(before + 97_200);
});

test('a former request about which the insurer tells more by now is not taken for the one whose answer got lost', async () => {
  // Only the first request isn't navigable. One that moves to the second place therefore changes
  // its content, just as if the insurer told more about it.
  const list = (...days: string[]) =>
    gateway.at(
      consultarProposta,
      answering(200, { listaSolicitacao: days.map((dataSolicitacao, place) => ({ dataSolicitacao, navegavel: place > 0 })) }),
    );
  await sandbox.logIn('marina');
  // `prepare` has to run before an order is sent, since it remembers the requests known so far.
  // `lookUp` compares against that. The filter accepts everything, so novelty and day alone
  // decide.
  const { prepare, lookUp } = amongTitleRequests({ proposal: 700_101, cpf: '' }, () => true);
  list('11/01/2027');
  const prepared = await prepare();
  list('10/01/2027', '11/01/2027');
  // The known request now looks different because of its place, but it isn't from today and must
  // not be found.
  expect(await lookUp(prepared)).toBeUndefined();
  list('11/01/2027', '12/01/2027');
  // The second request is new and from the bank's current day, so this one counts.
  expect(await lookUp(prepared)).toMatchObject({ dataSolicitacao: '12/01/2027' });
});

test('a bond is partly redeemed even if the bank tells no limits and no accounts', async () => {
  const [account] = (await enter()).accounts;
  const before = account.balance;
  // Without limits, `hasRoom` compares 0 with 0 and finds no obstacle, so the partial redemption
  // is offered.
  gateway.at(validarResgateParcial, answering(200, {}));
  // With no list from the insurer, the account offered comes from `ownAccount`.
  gateway.at(getRedeemData, without('listaConta'));
  for (const text of ['700101 · Ativo', 'Resgate parcial', 'Crédito em conta corrente', 'Continuar']) await press(text);
  // No amount has been entered yet, and even without a limit from the bank the minimum is one
  // cent.
  await see(/^Valor mínimo a resgatar/);
  await press(/^Entendi$/i);
  await type(/^Valor a resgatar/, '8000');
  for (const text of ['Continuar', 'Resgatar']) await press(text);
  await signUntil('Resgate feito');
  expect(account.balance).toBe(before + 8000);
});

test('only the selected bond is invested again', async () => {
  const marina = await enter();
  await press('Reaplicar');
  await see('Quais títulos quer reaplicar?');
  // Pressed with nothing selected, which must lead to a message and not to an order.
  await press('Reaplicar');
  await see('Escolha ao menos um título para reaplicar.');
  await press(/^Entendi$/i);
  await press('Tallir Pagamento Único 700102');
  await press('Reaplicar');
  await signUntil('Reaplicação feita');
  // The selected bond is emptied, while the first one keeps its 1,080.00.
  expect(marina.bonds.map(({ saved }) => saved)).toEqual([108_000, 0, 50_000, 150_000]);
  expect(gateway.lastTo(efetivarReaplicacaoTitulos).listaTituloReaplicacao).toEqual([{ codigoIdentificacaoTitulo: 700_102 }]);
});

test("a renewal is cancelled, and reports never contain the CPF from the request's address", async () => {
  // Set up before entering, so the reports sent while the pages load are included.
  const reports = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEventWithParametersOrdered');
  const marina = await enter();
  // The order succeeds without a body, so the confirmation can't depend on a protocol number in
  // the answer.
  gateway.at(registrarCartaDesistenciaRenovacao, withoutContent);
  for (const text of ['700101 · Ativo', 'Desistir da renovação', 'Desistir']) await press(text);
  await signUntil('Desistência registrada');
  // Read from the bank's own bond, which shows that the order took effect there and not just on
  // the screen.
  expect(marina.bonds[0].renews).toBe(false);
  const reported = JSON.stringify(reports.mock.calls);
  // Shows that the check was reported at all, with the document masked. Without this, the next
  // expectation would also hold if nothing had been sent.
  expect(reported).toContain('validarDesistenciaRenovacao/***/');
  expect(reported).not.toContain(marina.mainHolder.document);
});
