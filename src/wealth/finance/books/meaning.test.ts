/*
 * Checks that money keeps its meaning in the totals: each case performs one act in a fresh sandbox
 * and compares today's spending, money in and money out before and after it. The figures come
 * through the same fetch functions as the app's own, so sorting, netting of refunds and exclusion
 * of uncounted money are tested together. A last test compares the cash totals with the sum of the
 * listed entries over a wide period.
 */
import { beforeEach, expect, test } from 'vitest';
import { giveBack } from '@/cards/contestation/sandbox';
import { Money } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import { type Bank, buyFromPartner, catalogue, investing, sendRefundTo, startSandbox } from '@/sandbox';
import { centsOf } from '../entries/entry';
import { entriesQuery, fetchEvents } from '../entries/operations';
import { fetchConsolidatedFinancialMovement } from '../movements/operations';
import { fetchGroupConsumption } from '../spending/operations';

let bank: Bank;
beforeEach(async () => {
  const sandbox = startSandbox();
  bank = sandbox.bank;
  await sandbox.logIn('marina');
});

/**
 * Evaluated at each call, after the sandbox has started. Both ends of a period are included, so
 * one day is enough to catch what the act has just booked.
 */
const days = () => ({ dataInicio: today(), dataFim: today() });

/** What was spent, as the home and "Meus gastos" show it, and the money that came in and went out. In cents. */
async function figures() {
  const { listaGrupo = [] } = await fetchGroupConsumption({ ...days(), listaInstituicaoFinanceira: [] });
  const cash = await fetchConsolidatedFinancialMovement({ ...days(), listaInstituicaoParticipante: [] });
  const spent = Money.sum(listaGrupo.map((category) => Money.cents(category.valorTotalTransacaoGrupo)));
  return [spent, Money.cents(cash.valorTotalEntrada ?? 0), Money.cents(cash.valorTotalSaida ?? 0)].map(Number);
}

/**
 * No sorting word fits this description, so it falls to the catch-all subcategory of its side, 90
 * when paid and 104 when received. Both count, so a zero in a case below comes from the entry's
 * meaning.
 */
const shop = { amount: 10_000, description: 'Loja Azul' };

// The wanted numbers are changes in cents, in the order that `figures` returns.
test.each<[string, (visit: Bank) => unknown, [spent: number, came: number, went: number]]>([
  ['a payment', ({ customers, move }) => move({ from: customers.marina.accounts[0], ...shop }), [10_000, 0, 10_000]],
  ['income', ({ customers, move }) => move({ to: customers.marina.accounts[0], ...shop }), [0, 10_000, 0]],
  [
    'a payment that comes back',
    ({ customers: { marina }, move }) => {
      move({ from: marina.accounts[0], ...shop });
      // `refundOf` puts this into the subcategory of the payment despite its other name. That
      // subcategory's total is then 10_000 - 10_000 = 0, and both entries drop out.
      move({ to: marina.accounts[0], ...shop, description: 'Volta', meaning: 'refund', refundOf: shop.description });
    },
    [0, 0, 0],
  ],
  [
    'cashback',
    (visit) => {
      // 5 percent of 10_000 is 500, which lowers spending and outgoing money to 9_500 instead of
      // counting as income.
      const order = { from: visit.customers.marina.accounts[0], amount: 10_000, shop: { ...catalogue.shops[0], cashback: 5 } };
      buyFromPartner(visit, { ...order, confirmed: visit.clock.now() });
      visit.clock.catchUp();
    },
    [9_500, 0, 9_500],
  ],
  [
    'taxes that come back',
    (visit) => {
      // Nothing is paid first here. A subcategory that got back more than was spent is left out,
      // so no figure turns negative.
      sendRefundTo(visit, { amount: 10_000, date: visit.clock.now() }, visit.customers.marina.accounts[0]);
      visit.clock.catchUp();
    },
    [0, 0, 0],
  ],
  ['a purchase', ({ customers, charge }) => charge({ card: customers.marina.cards[0], ...shop, instalments: 2 }), [10_000, 0, 0]],
  [
    'a disputed purchase',
    (visit) => {
      const [card] = visit.customers.marina.cards;
      // The charge is made first, as an argument, and its result is what gets disputed.
      giveBack(card, visit.charge({ card, ...shop, instalments: 2 }), visit);
    },
    [0, 0, 0],
  ],
  [
    'money put into savings',
    ({ customers: { marina }, move }) => move({ from: marina.accounts[0], to: marina.accounts[1], ...shop }),
    [0, 0, 0],
  ],
  [
    'money moved between own accounts',
    ({ customers: { marina }, move }) => move({ from: marina.accounts[0], to: marina.accounts[2], ...shop }),
    [0, 0, 0],
  ],
  [
    'money that was invested',
    ({ customers: { marina }, invest }) =>
      invest({ product: investing.findProduct(marina.investments[0].code), account: marina.accounts[0], amount: 10_000 }),
    [0, 0, 0],
  ],
  [
    'a loan',
    ({ customers: { marina }, lend, move }) => {
      const terms = { owner: marina, line: { code: 1, name: 'Teste' }, amount: 10_000, count: 2, monthlyRate: 1 };
      // Only the contract's reference marks this as borrowed money. Without it, the entry would
      // count like the income above.
      move({ to: marina.accounts[0], ...shop, reference: lend(terms).contract });
    },
    [0, 0, 0],
  ],
  [
    'blocked money that is free again',
    ({ customers, move }) => move({ to: customers.marina.accounts[0], ...shop, meaning: 'blocked' }),
    [0, 0, 0],
  ],
])('%s counts everywhere as what it is', async (_, act, wanted) => {
  const before = await figures();
  act(bank);
  const after = await figures();
  // The customer may already have entries today, so only the differences are compared.
  expect(after.map((figure, place) => figure - before[place])).toEqual(wanted);
});

test('the totals are those of the entries that the screens list below them', async () => {
  bank.clock.advance(40);
  const period = { firstDay: '2020-01-01', lastDay: '2099-01-01' };
  const dates = { dataInicio: period.firstDay, dataFim: period.lastDay, listaInstituicaoParticipante: [] };
  const { valorTotalEntrada = 0, valorTotalSaida = 0 } = await fetchConsolidatedFinancialMovement(dates);
  const listed = async (codigoNaturezaContabil: 'C' | 'D') => {
    const filter = { codigoNaturezaContabil, indicadorVisualizacaoCaixa: 'S' } as const;
    const { listaLancamento = [] } = await fetchEvents(entriesQuery(period, [], 100_000, filter));
    return Money.sum(listaLancamento.map((entry) => centsOf(entry) as never));
  };
  // Outgoing entries are negative, while the total is positive. Subtracting from 0 also avoids -0,
  // which `toEqual` distinguishes from 0.
  expect([await listed('C'), await listed('D')].map(Number)).toEqual([
    Number(Money.cents(valorTotalEntrada)),
    0 - Number(Money.cents(valorTotalSaida)),
  ]);
});
