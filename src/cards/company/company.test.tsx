/*
 * Runs the company's card screens and their service calls against a simulated bank. Some tests
 * press through the screens as a customer would, others call the service directly where the rule
 * belongs to the bank. Either way changes are first collected in a limit request, and
 * `prepareGrant` then stands for signing it: its `conditions` are the texts to agree to, and
 * `carryOut` applies the changes to the cards. Amounts in the bank's own objects are in cents.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, routes, see, type } from '@/journeys/flow/testing';
import { answering, gateway, rewritten, sandbox, without } from '@/journeys/testing';
import { invoicesOf, issueCard, runningPolicies, writeMoney } from '@/sandbox';
import { requestCardData } from '../store/operations';
import { logInWithCard, openCards, prepareCards } from '../testing';
import { loadCompanyCards, saveConfiguration } from './configuration';
import { CompanyCardLimitService } from './operations';
import { prepareGrant } from './sandbox';

prepareCards();

/**
 * These functions also identify their calls at the gateway, for counting what was sent and for
 * replacing answers.
 */
const { changeAccountCardAsync, requestCardConfirm, showCardHolders } = CompanyCardLimitService;

/**
 * Opens the card settings of the customer's first user. The optional second card belongs to
 * another holder and must be issued before the screens open, so that the first answer already
 * takes its limit of R$ 1.000,00 into account.
 */
async function configure(hasTwoHolders = false) {
  const { customer } = await logInWithCard('aurora');
  const second = { owner: customer, holder: customer.users[1], name: 'Kovara Filial', ending: '4242', limit: 100_000 };
  if (hasTwoHolders) issueCard(second);
  await openCards('CompanyCardHolders');
  await press(customer.users[0].name);
  await see('Função crédito');
  return customer;
}

// The typed digits are cents, so 8000001 is one cent above the maximum and 8000000 is exactly the
// maximum, which is allowed.
test('the visible card is checked and saved before the confirmation, and at least one card must be selected', async () => {
  await configure();
  await press('Função crédito');
  await press('Continuar');
  await see('Ative ao menos um cartão');
  await press('OK');
  await press('Função crédito');
  await type(/^Valor total de gastos/, '8000001');
  await press('Continuar');
  await see('O valor máximo permitido é R$ 80.000,00');
  // Neither the missing card nor the excessive limit may reach the bank.
  expect(gateway.sent(changeAccountCardAsync) + gateway.sent(requestCardConfirm)).toBe(0);
  await type(/^Valor total de gastos/, '8000000');
  await press('Continuar');
  await see('Pedir 80000');
  expect(routes().at(-1)?.params.confirmar.numeroSolicitacaoLimiteEmpresarial).toBeGreaterThan(0);
  // Loads the card again to show that the way of choosing was stored with it: an amount typed into
  // the field, not a suggestion.
  const [saved] = await loadCompanyCards({ numeroSolicitacaoLimiteEmpresarial: 1 });
  expect(saved).toMatchObject({ showInputValue: true, itemSelected: 3 });
});

test('a card is only offered the limit that the others leave', async () => {
  const customer = await configure(true);
  const [card, colleagues] = customer.cards;
  await press(/7340/);
  await press('Função crédito');
  // Two deductions meet here: the form subtracts the limit of the holder's own other card, while
  // the colleague's limit is already missing from the maximum that the bank sends for this holder.
  const free = 8_000_000 - card.limit - colleagues.limit;
  await see(`Até ${writeMoney(free)}`);
});

// With 80.000 in all, the first card takes 40.000 and leaves 40.000, of which the second takes
// 20.000. Back on the first card the maximum is 60.000, and its 40.000 now has to appear in the
// field for free amounts.
test('a limit that is no longer one of the suggestions, because another card has got one, is still shown', async () => {
  await configure();
  await press('R$ 40.000,00');
  await press(/7340/);
  await press('Função crédito');
  await press('R$ 20.000,00');
  await press(/4821/);
  await see('R$ 60.000,00');
  expect(screen.getByLabelText<HTMLInputElement>(/^Valor total de gastos/).value).toMatch('40.000,00');
});

test('the company asks for the limit of the card that it changes, without those of the others', async () => {
  await configure();
  await press('Continuar');
  // No card was edited, so the form sends no save and goes straight to the confirmation, where it
  // turns out that there is nothing to sign.
  await see(/^Nada mudou nos cartões/);
  await press('OK');
  await press(/7340/);
  await press('Função crédito');
  await type(/^Valor total de gastos/, '500000');
  await press('Continuar');
  // 500000 typed cents are 5000 reais. The first card keeps its limit and isn't part of the
  // amount.
  await see('Pedir 5000');
});

test('a company that has earned nothing yet gets a card with a low limit', async () => {
  const { accounts, cards } = await sandbox.logIn('aurora');
  // With its entries marked as loans, the account shows no earnings from which a higher limit
  // could follow.
  for (const entry of accounts[0].entries) entry.meaning = 'loan';
  // Empties the customer's own array in place. Assigning a new array to the variable would leave
  // the bank's data unchanged.
  cards.length = 0;
  await openCards('CompanyCardHolders');
  await see(/até R\$ 1\.500,00/);
});

test('a company in arrears reads no amount that it could distribute, and is offered no further cards', async () => {
  const { accounts, cards } = await sandbox.logIn('aurora');
  const { bank } = sandbox;
  bank.charge({ card: cards[0], amount: 10_000, description: 'Farinha' });
  accounts[0].overdraft = 0;
  bank.clock.advance(100);
  await openCards('CompanyCardHolders');
  await see('Escolha alguém para ver os limites e as faturas dos cartões.');
  await press(cards[0].holder.name);
  await see('Função crédito');
  // The card that isn't issued yet is missing, while the existing one can still be opened.
  expect(screen.queryByText(/7340/)).toBeNull();
});

test("common settings apply to all holders' cards with a shared invoice, and a failed save stops there", async () => {
  const customer = await configure(true);
  await press('Fatura da empresa');
  // The number belongs to the second holder's card, so the list reaches beyond the holder whose
  // settings were open.
  await see(/^Vale para.*4242/);
  await press('25');
  // The call itself succeeds with status 200. Only the indicator says that nothing was changed,
  // and the client has to treat that as a failure.
  gateway.at(changeAccountCardAsync, answering(200, { indicadorEfetivacaoTransacao: 'N' }));
  await press('Continuar');
  await see(/O banco não fez a alteração/);
  await press('OK');
  // Three saves, one for each card on the shared invoice, were started together, and the
  // confirmation was not requested. The card on display was unedited, so opening the common
  // settings added no save.
  expect([gateway.sent(changeAccountCardAsync), gateway.sent(requestCardConfirm), screen.queryByText(/^Pedir/)]).toEqual([
    3,
    0,
    null,
  ]);
  // Without an answer to give, this brings back the bank's normal behaviour for the second
  // attempt.
  gateway.at(changeAccountCardAsync);
  await press('Continuar');
  // The sum of the two active cards, 30000 and 1000 reais. The third card was saved too, but is
  // switched off and adds nothing.
  await see('Pedir 31000');
  prepareGrant(sandbox.bank, customer).carryOut();
  // Both holders' cards get the new day once the request is carried out, not when it is saved.
  expect(customer.cards.map(({ dueDay }) => dueDay)).toEqual([25, 25]);
});

test('insurance is only offered for cards that have arrived, also in the common settings', async () => {
  // The bank doesn't have to tell its price.
  gateway.at(showCardHolders, without('valorMensalSeguroCartao'));
  // The answer was altered before the screens load, so the insurance has to be offered without a
  // price.
  const customer = await configure();
  await press(/7340/);
  await press('Função crédito');
  expect(screen.queryByText('Seguro do cartão')).toBeNull();
  // Gives the new card all that is left, so that it is active and the link to the shared invoice
  // appears.
  await press('Todo o limite');
  await press('Fatura da empresa');
  await press('Seguro do cartão');
  // The pattern allows no comma, so exactly one card may be named although two are being changed.
  await see(/^O seguro vale só para: [^,]* final 4821\.$/);
  await press('Continuar');
  await see(/^Pedir/);
  const { conditions } = prepareGrant(sandbox.bank, customer);
  // There is one condition per card. The capture finds the ending only where insurance is part of
  // the text, so the second card must yield undefined.
  expect(conditions.map((text) => /final (\d+).*com seguro/.exec(text)?.[1])).toEqual(['4821', undefined]);
  expect(conditions.map((text) => text.includes('Chega à sua agência'))).toEqual([false, true]);
});

test('the company chooses the due day of a card that has none yet, also for all cards at once', async () => {
  // Every answer with the holder's cards reports day 0, even after a day was saved. That is why
  // the common settings ask for it again below.
  gateway.at(
    CompanyCardLimitService.showCardHolders,
    rewritten((name, value) => (name === 'diaVencimentoFatura' ? 0 : value)),
  );
  await configure();
  expect(screen.queryByRole('radio', { name: 'Dia 0' })).toBeNull();
  await press('Continuar');
  // The required due day stops the form before anything is confirmed.
  expect(gateway.sent(requestCardConfirm)).toBe(0);
  await press('10');
  await press('Fatura da empresa');
  await see(/^Vale para/);
  await press('Continuar');
  expect(gateway.sent(requestCardConfirm)).toBe(0);
  await press('15');
  await press('Continuar');
  await see(/^Pedir/);
});

test('a limit that was changed elsewhere is shown, and signing another card leaves it alone', async () => {
  const { customer } = await logInWithCard('aurora');
  const [card] = customer.cards;
  const numeroSolicitacaoLimiteEmpresarial = 1;
  // Asks the bank anew each time, so that changes made directly to its cards show up in the next
  // answer.
  const load = async () => {
    const codigoClientePortadorCartao = Number(card.holder.mci);
    const answer = await CompanyCardLimitService.showCardHolders({
      numeroSolicitacaoLimiteEmpresarial,
      codigoClientePortadorCartao,
    });
    return answer.listaCartoes;
  };
  const [, offered] = await load();
  // Stands for a change made outside this request: 1,200,000 cents have to come back as 12.000,00.
  card.limit = 1_200_000;
  expect((await load())[0].valorLimiteContaCartao).toBe('12.000,00');
  const wish = { ...offered, switchAtivado: true, valorLimiteContaCartao: '500,00' };
  await changeAccountCardAsync({ ...wish, numeroSolicitacaoLimiteEmpresarial, valorLimitePortador: 500 });
  // Prepared before the limit changes once more. Carrying it out must leave the first card at the
  // newer 1,100,000 instead of restoring what was known when the request was made.
  const grant = prepareGrant(sandbox.bank, customer).carryOut;
  card.limit = 1_100_000;
  grant();
  expect(customer.cards.map(({ limit, awaitsRelease }) => [limit, awaitsRelease])).toEqual([
    [1_100_000, false],
    [50_000, true],
  ]);
  expect(customer.shipments[0].card).toBe(customer.cards[1]);

  // Loaded again because the first card's limit has changed since, and the whole card is sent back
  // with the wish.
  const [current] = await load();
  const lower = { ...current, valorLimiteContaCartao: '5000,00' };
  await changeAccountCardAsync({ ...lower, numeroSolicitacaoLimiteEmpresarial, valorLimitePortador: 5_000 });
  const reduce = prepareGrant(sandbox.bank, customer).carryOut;
  // Spends 6.000,00 between preparing and carrying out, which is more than the wished limit of
  // 5.000,00. So the check has to happen when the change is applied, and a refusal leaves the
  // limit as it was.
  sandbox.bank.charge({ card, amount: 600_000, description: 'Forno' });
  expect(reduce).toThrow('já usou mais que o novo limite');
  expect(card.limit).toBe(1_100_000);
});

test("a card's insurance is bought and cancelled together with its other settings, and paid by the card", async () => {
  const customer = await configure();
  const [card] = customer.cards;
  // A function rather than a value, because the policies are counted after buying and again after
  // cancelling, at the bank's current time.
  const insurances = () => runningPolicies(customer, sandbox.bank.clock.now()).filter(({ group }) => group === 'cartaoProtegido');
  await see(/^R\$ 6,90 por mês/);
  await press('Seguro do cartão');
  await press('Continuar');
  await see(/^Pedir/);
  const { conditions, carryOut } = prepareGrant(sandbox.bank, customer);
  carryOut();
  expect(conditions).toEqual([expect.stringContaining('com seguro de R$ 6,90 por mês')]);
  expect(insurances()).toHaveLength(1);
  // The card is charged for a whole year at once, 12 times 690 or 8,280 cents, to be paid in 12
  // instalments of R$ 6,90.
  expect(card.purchases.at(-1)).toMatchObject({ amount: 12 * 690, instalments: 12 });

  const { listaCartoes } = await CompanyCardLimitService.showCardHolders({
    numeroSolicitacaoLimiteEmpresarial: 1,
    codigoClientePortadorCartao: Number(card.holder.mci),
  });
  // Taken from a new answer, as the bank must report the insurance as active before it can be
  // switched off.
  const [current] = listaCartoes;
  expect(current.indicadorContratacaoSeguroCartao).toBe(true);
  // The complete card is sent with one field changed. The service expects the holder's limit in
  // reais, hence the division by 100.
  await changeAccountCardAsync({
    ...current,
    indicadorContratacaoSeguroCartao: false,
    numeroSolicitacaoLimiteEmpresarial: 1,
    valorLimitePortador: card.limit / 100,
  });
  prepareGrant(sandbox.bank, customer).carryOut();
  expect(insurances()).toHaveLength(0);
});

test('a company that has owed an instalment for a month can lower its limits, but gets no new card and no higher limit', async () => {
  const { customer } = await logInWithCard('aurora');
  const request = { numeroSolicitacaoLimiteEmpresarial: 1 };
  const [own, offered] = await loadCompanyCards(request);
  // Goes through the same saving function as the screens, always with credit switched on, so that
  // the limit alone makes the difference.
  const ask = (card: typeof own, valorLimiteContaCartao: string) =>
    saveConfiguration({ ...card, valorLimiteContaCartao, switchAtivado: true }, request);
  // This wish is accepted while the company owes nothing. The loan comes afterwards, so the
  // refusal below shows that the bank checks again when it carries out a prepared request.
  await ask(offered, '5.000,00');
  const { carryOut } = prepareGrant(sandbox.bank, customer);
  sandbox.bank.lend({ owner: customer, line: { code: 1, name: 'Outro' }, amount: 100_000, count: 1, monthlyRate: 1 });
  // Moves the clock until the loan's single instalment has been overdue for more than a month.
  sandbox.bank.clock.advance(65);
  const reason = /vencidas há mais de um mês/;
  expect(carryOut).toThrow(reason);
  await expect(ask(offered, '5.000,00')).rejects.toThrow(reason);
  await expect(ask(own, '40.000,00')).rejects.toThrow(reason);
  // Lowering from 30.000 to 20.000 is allowed despite the debt, unlike the rise to 40.000 just
  // before.
  await ask(own, '20.000,00');
  // The card that it chose before doesn't get in the way.
  prepareGrant(sandbox.bank, customer).carryOut();
  // One card in the list also proves that the new card chosen earlier was left out.
  expect(customer.cards.map(({ limit }) => limit)).toEqual([2_000_000]);
});

test('credit stays on while the bank may still have to charge a disputed purchase again', async () => {
  const { customer } = await logInWithCard('aurora');
  const request = { numeroSolicitacaoLimiteEmpresarial: 1 };
  const [card] = customer.cards;
  // Purchases and payments are cleared so that the disputed purchase is all that is left on the
  // card.
  card.purchases = [];
  const disputed = sandbox.bank.charge({ card, amount: 10_000, description: 'Forno' });
  disputed.contestation = { protocol: '1', date: sandbox.bank.clock.now() };
  // The refund equals the purchase, so the two cancel out. An open balance can't be the reason for
  // the refusal, which leaves the dispute.
  card.credits.push({ date: disputed.date, amount: 10_000, due: invoicesOf(card, disputed.date)[0].due, description: 'Estorno' });
  card.payments = [];
  const [own] = await loadCompanyCards(request);
  const switchOff = () => saveConfiguration({ ...own, switchAtivado: false }, request);
  await expect(switchOff()).rejects.toThrow('contestação em análise');
  // Once enough time has passed for the dispute to end, the same call succeeds with the same card
  // data.
  sandbox.bank.clock.advance(8);
  await switchOff();
});

// The bank may answer a company without cards with an empty list or with an error. Both have to
// lead to the same request for a first card.
test.each([false, true])(
  'a company that has no card yet finds the way to its first one (refused its list: %s)',
  async (isRefused) => {
    const { customer } = await logInWithCard('aurora');
    // Removes the cards from the customer's own array, so the bank sees none either.
    customer.cards.splice(0);
    if (isRefused) gateway.at(requestCardData, answering(422, { error: 'Cliente sem cartões' }));
    await openCards('CardCentralV2');
    await press('Pedir cartão');
    await press(customer.users[0].name);
    await see('Configurar cartões');
    await see(customer.users[0].name);
    await press('Função crédito');
    await type(/^Valor total de gastos/, '500000');
    await press('Continuar');
    await see('Pedir 5000');
    prepareGrant(sandbox.bank, customer).carryOut();
    // The first card exists only after the request is carried out, with 5.000,00 as 500,000 cents,
    // and still has to be released.
    expect(customer.cards).toMatchObject([{ name: 'Kovara Compras', limit: 500_000, awaitsRelease: true }]);
  },
);
