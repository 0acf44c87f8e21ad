/*
 * Checks how the bank's entries become the balances that customers see, what an account can pay
 * from them, and when the customer's month begins and ends. Small builders make entries in the
 * bank's format. `groupBalances` sorts and sums them, `fundsOf` splits that result into own money
 * and overdraft, and `redeemedFor` works on those funds. Tests that depend on the customer start a
 * sandbox and log in first, because the login, the server's date and the stored parameters are
 * shared state outside the functions.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { type AccountRecord, KovAccountType } from '@/core/accounts';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { openAccount, startSandbox, usableOf } from '@/sandbox';
import { accountSources } from '../source';
import { answering, standBefore, without } from '../testing';
import { getFinancialDay, requestFinancialDate } from './financial-month';
import { type Funds, fundsOf, redeemedFor } from './funds';
import { futureBalance } from './future';
import { findAndMountReguaDeResgates, groupBalances, sortAutoWithdrawnData } from './group';
import { companyAmount, isBalanceResponseValid, loadBalances } from './loadBalances';
import { financialMonth } from './month-bounds';
import { requestBalance } from './operations';
import { groupsOf } from './sandbox';
import { type BalanceEntry, type BalanceGroup, type BalanceItem, BalanceTypeConstants as types } from './types';

const entry = (tipo: number, nomeItem: string, valor: string, more: Partial<BalanceEntry> = {}): BalanceEntry => ({
  tipo,
  nomeItem,
  valor,
  ...more,
});
const account = entry(types.saldoCC.tipo, 'Conta corrente', '100,00');
const overdraft = entry(types.chequeEspecial.tipo, 'Limite', '1.000,00');
const aplix = entry(types.lciLca.tipo, 'LCI Aplix', '40,00', { identifierResgate: '9' });
/**
 * The same id is used twice: the redemption order refers to `identifierResgate`, the rules for the
 * home to `codigo`. The name must not contain "Aplix", or the fund would count as an automatic
 * investment, which has the same type.
 */
const fund = (id: string, more = {}) =>
  entry(types.lciLca.tipo, `Fundo ${id}`, '7,00', { identifierResgate: id, codigo: id, ...more });
/** The type of the entry isn't that of the group. */
const savings = {
  codigoTipo: types.poupanca.tipo,
  saldos: [entry(51, 'Poupança', '500,00', { codigo: '51', indicadorResgateAut: 'N' })],
};
/**
 * `ruler('3', '1')` becomes `posicao1: '3', posicao2: '1'`. Places that aren't given are missing,
 * and are read as empty like '0'.
 */
const ruler = (...places: string[]) =>
  ({
    tipo: types.reguaDeResgates.tipo,
    ...Object.fromEntries(places.map((place, index) => [`posicao${index + 1}`, place])),
  }) as BalanceEntry;
/**
 * Entries of different types can share one group, because apart from savings they are recognized
 * by their own `tipo`. The second group has no `saldos`, so every test also covers a group without
 * entries.
 */
const groups = (...saldos: BalanceEntry[]): BalanceGroup[] => [{ codigoTipo: 1, saldos }, { codigoTipo: 3 }];
const record = (...saldos: BalanceEntry[]) => ({ gruposSaldos: groups(...saldos) });
const names = (items: BalanceItem[]) => items.map(({ nomeItem }) => nomeItem);

test('without any balance, neither a company nor a person has a total of R$ 0,00', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const gateway = standBefore(bank);
  gateway.at(requestBalance, answering(200, { servicoSaldo: { gruposSaldos: [] } }));
  expect(await loadBalances()).toBeNull();
  await logIn('marina');
  gateway.at(requestBalance, without('saldos'));
  expect(await loadBalances()).toBeNull();
  expect(accountSources({ gruposSaldos: [{ codigoTipo: 1 }] })[0].funds).toBeUndefined();
});

test('the redemption order contains what can be redeemed, in order', () => {
  // An empty place is skipped and doesn't end the order, so '1' is still found after the second
  // '0'.
  expect(findAndMountReguaDeResgates(groups(account, ruler('0', '3', '0', '1')))).toEqual(['3', '1']);
  // The entry is recognized by its type alone, even if it comes with an amount.
  expect(findAndMountReguaDeResgates(groups(account, { ...ruler('0', '3'), valor: '0,00' }))).toEqual(['3']);
  expect(findAndMountReguaDeResgates(groups(account))).toEqual([]);
  // The order is itself an entry, and must not be offered as an investment that the customer could
  // add.
  expect(groupBalances(record(account, ruler('1')), [], false).editData.inactiveData).toEqual([]);
});

test("the account's money is used first, the overdraft last", () => {
  // The bank may leave out the identifier, and says that the account itself is never redeemed.
  const [plain, own] = [fund('3', { identifierResgate: undefined }), { ...account, indicadorResgateAut: 'N' as const }];
  // With the order 3, 1 the places are -3 for the account, -2 for the Aplix, 0 and 1 for the funds
  // and 2 for the overdraft. `plain` gets the place of '3' because its `codigo` stands in for the
  // missing identifier. Fund 2 isn't in the order, so it is only offered for adding.
  const grouped = groupBalances(record(overdraft, fund('1'), fund('2'), aplix, plain, own, ruler('3', '1')), [], false);
  expect(names(grouped.autoWithdrawnData)).toEqual(['Conta corrente', 'LCI Aplix', 'Fundo 3', 'Fundo 1', 'Limite']);
  expect(names(grouped.editData.activeData)).toEqual(['Fundo 3', 'Fundo 1']);
  expect(names(grouped.editData.inactiveData)).toEqual(['Fundo 2']);
  // 100,00 + 40,00 + 7,00 + 7,00 + 1.000,00, without the 7,00 of fund 2.
  expect(grouped.availableBalance).toBe(115_400);
  expect(grouped.alwaysRedeemed).toEqual([]);
  // The Aplix is used in any case, but is only listed here if the order names its identifier,
  // which then has to be kept when the customer changes the order.
  expect(groupBalances(record(account, aplix, fund('1'), ruler('9', '1')), [], false).alwaysRedeemed).toEqual(['9']);
  expect(sortAutoWithdrawnData([], [])).toEqual([]);
});

describe('the balance on the home', () => {
  const shown = (codigoTipo: number, codigoProduto?: string) => ({ codigoTipo, codigoProduto, isShowOnHome: true });
  // The account counts without a rule. Anything else needs one with the same type and product
  // code. The overdraft has no code, so its rule has none either, while the rule for '1' adds 7,00
  // and leaves out fund 2.
  test.each([
    ['the account alone', [], 10_000],
    ['with the overdraft', [shown(types.chequeEspecial.tipo)], 110_000],
    ['with one of the funds', [shown(types.lciLca.tipo, '1')], 10_700],
    ['with something that the customer no longer has', [shown(types.lciLca.tipo, '8')], 10_000],
  ])('is %s, as the customer has chosen', (_, rules, cents) => {
    const all = record(account, overdraft, fund('1'), fund('2'), ruler('1', '2'));
    expect(groupBalances(all, rules, false).availableBalanceShownOnHome).toBe(cents);
  });

  test("isn't R$ 0,00 if the bank leaves out the amount", () => {
    const { nomeItem, tipo } = account;
    // The account is the only entry shown on the home here, so its missing amount makes the sum
    // unknown. It still keeps its place in the order.
    const { availableBalanceShownOnHome, autoWithdrawnData } = groupBalances(record({ nomeItem, tipo }, overdraft), [], false);
    expect([availableBalanceShownOnHome, names(autoWithdrawnData)]).toEqual([undefined, ['Conta corrente', 'Limite']]);
  });

  test('of a company is that of its account if the bank sends an empty total', () => {
    expect(companyAmount({ ...record(account), saldo: '' })).toBe(10_000);
  });

  test('only includes savings for a savings account, and never money that stays invested', () => {
    // The order names the fund, but 'N' outweighs that, so its 7,00 are missing from the total.
    const gruposSaldos = [...groups(account, fund('1', { indicadorResgateAut: 'N' }), ruler('1')), savings];
    expect(groupBalances({ gruposSaldos }, [], false)).toMatchObject({
      availableBalance: 10_000,
      poupancaDataInactive: [],
      savingsApart: [{ nomeItem: 'Poupança' }],
    });
    // The savings leave the other entries when they are counted separately. Otherwise the 500,00
    // would be added twice.
    expect(groupBalances({ gruposSaldos: [savings] }, [], true)).toMatchObject({
      availableBalanceShownOnHome: 50_000,
      poupancaDataInactive: [{ nomeItem: 'Poupança' }],
      savingsApart: [],
    });
  });
});

describe('what an account can pay', () => {
  const added = [{ codigoTipo: types.chequeEspecial.tipo, isShowOnHome: true }];
  // With -300,00 the total is -300,00 + 1.000,00 + 7,00 = 707,00. Less the limit of 1.000,00 that
  // is below zero, so `own` is 0 and all of the 707,00 counts as overdraft that is left. With
  // -1.200,00 the total itself is negative, and both are 0.
  test.each([
    ['100,00', [], { shown: 10_000, own: 10_700, invested: 700, overdraftLeft: 100_000 }],
    ['100,00', added, { shown: 110_000, own: 10_700, invested: 700, overdraftLeft: 100_000 }],
    ['-300,00', [], { shown: -30_000, own: 0, invested: 700, overdraftLeft: 70_700 }],
    ['-300,00', added, { shown: 70_000, own: 0, invested: 700, overdraftLeft: 70_700 }],
    ['-1.200,00', added, { shown: -20_000, own: 0, invested: 700, overdraftLeft: 0 }],
  ])('with %s in the account only depends on the choices for the home (%j) in what is shown: %j', (valor, rules, expected) => {
    const grouped = groupBalances(record({ ...account, valor }, overdraft, fund('1'), ruler('1')), rules, false);
    const { shown, ...rest } = fundsOf(grouped) ?? {};
    expect({ shown: shown?.cents, ...rest }).toEqual(expected);
  });

  // The account's own part is `own` less `invested`, and may be negative. With -3,00 that is 400 -
  // 700 = -300, so a payment of 100 redeems 400. With -300,00 it would take 800, but only 700 are
  // invested.
  test.each([
    ['100,00', 9_000, 0],
    ['100,00', 10_300, 300],
    ['100,00', 50_000, 700],
    ['-3,00', 100, 400],
    ['-300,00', 100, 700],
  ])('with %s in the account, a payment of %i cents redeems %i', (valor, amount, redeemed) => {
    const grouped = groupBalances(record({ ...account, valor }, overdraft, fund('1'), ruler('1')), [], false);
    expect(redeemedFor(Money.fromCents(amount), fundsOf(grouped) as Funds)).toBe(redeemed);
  });

  test('is what the bank really lets it pay', () => {
    const { marina, bento, otavio, teresa } = startSandbox().bank.customers;
    const second = openAccount({ owner: marina, branch: '1234-5', number: '70001-0' });
    for (const account of [...[marina, bento, otavio, teresa].map(({ accounts }) => accounts[0]), second]) {
      // Compares the sum of the entries with what the sandbox's bank considers usable, so that the
      // two can't drift apart.
      const { availableBalance } = groupBalances({ gruposSaldos: groupsOf(account) }, [], false);
      expect(availableBalance).toBe(usableOf(account));
    }
  });

  // Without an entry for the overdraft its limit is 0, not unknown. Neither the fund, which no
  // order names, nor the savings add to `own`.
  test.each([
    ['an investment that stays invested', fund('1'), 0],
    ['nothing else', ruler('1'), 0],
  ])('with %s, the most that the bank lends is %j', (_, other, overdraftLeft) => {
    const grouped = groupBalances({ gruposSaldos: [...groups(account, other), savings] }, [], false);
    expect(fundsOf(grouped)).toMatchObject({ own: 10_000, overdraftLeft });
  });

  test("isn't nothing if the bank leaves out the balance of the savings", async () => {
    await startSandbox().logIn('marina');
    const [{ valor: _, ...unknown }] = savings.saldos;
    const gruposSaldos = [...groups(account), { ...savings, saldos: [...savings.saldos, unknown] }];
    expect(accountSources({ gruposSaldos }).map(({ funds }) => funds?.own)).toEqual([10_000, 50_000, undefined]);
  });

  test("doesn't include savings that an order couldn't name, because it would debit the current account", async () => {
    await startSandbox().logIn('marina');
    const [{ codigo: _, ...unnamed }] = savings.saldos;
    const gruposSaldos = [...groups(account), { ...savings, saldos: [unnamed] }];
    expect(accountSources({ gruposSaldos }).map(({ name }) => name)).toEqual(['Conta corrente']);
  });

  test("isn't known in reais for an account abroad", async () => {
    await startSandbox().logIn('helena');
    // The entry is the same as in the tests above. Only the login makes its amount one that isn't
    // in reais.
    expect(fundsOf(groupBalances(record(account), [], false))).toBeUndefined();
  });
});

// The groups have no `saldos`: what counts is whether the group that belongs to the type of
// account is there. A null among them must not throw.
test.each([
  ['nothing', undefined, KovAccountType.PADRAO, false],
  ['no balance of the account itself', { gruposSaldos: [{ codigoTipo: 7 }] }, KovAccountType.PADRAO, false],
  ['a balance of the account', { gruposSaldos: [{ codigoTipo: 1 }] }, KovAccountType.PADRAO, true],
  ['a missing group', { gruposSaldos: [null as never] }, KovAccountType.PADRAO, false],
  ['only savings', { gruposSaldos: [{ codigoTipo: 7 }] }, KovAccountType.POUPANCA, true],
])('a response with %s', (_, servicoSaldo, accountType, isValid) => {
  expect(isBalanceResponseValid({ servicoSaldo }, { accountType } as AccountRecord)).toBe(isValid);
});

test('scheduled entries are included up to the given day, and those without a date not yet', () => {
  const entries = [
    { data: '10/03/2026', valor: '1.000,00', indicadorDC: 'c', descricao: '' },
    { data: '15/03/2026', valor: '250,50', indicadorDC: 'D', descricao: '' },
    { data: '16/03/2026', valor: '9,00', indicadorDC: 'D', descricao: '' },
    { data: '00/00/0000', valor: '7,00', indicadorDC: 'D', descricao: '' },
  ];
  // 1.000,00 - 250,50 = 749,50. The lower-case 'c' is a credit too, and the entry of the 15th
  // itself is included.
  expect(futureBalance(entries, new Date(2026, 2, 15))).toBe(74_950);
  expect(futureBalance([], new Date())).toBe(0);
  const unreadable = { data: 'amanhã', valor: '1,00', indicadorDC: 'D', descricao: '' };
  expect(() => futureBalance([unreadable], new Date())).toThrow();
});

describe("the customer's month", () => {
  // A month without the chosen day begins on its last day. So with day 31 the month that began on
  // January 31 ends on February 27, and the next one lasts from February 28 to March 30.
  test.each([
    [5, '2026-03-04', '2026-02-05', '2026-03-04'],
    [5, '2026-03-05', '2026-03-05', '2026-04-04'],
    [15, '2026-12-15', '2026-12-15', '2027-01-14'],
    [31, '2026-02-27', '2026-01-31', '2026-02-27'],
    [31, '2026-02-28', '2026-02-28', '2026-03-30'],
    [30, '2028-03-01', '2028-02-29', '2028-03-29'],
    [1, '2026-12-31', '2026-12-01', '2026-12-31'],
  ])('starts on day %i: on %s it lasts from %s to %s', (day, today, begin, end) => {
    // With a time the text is read as local time. A date alone would be read as UTC, and could
    // fall on the day before.
    const date = (text: string) => new Date(`${text}T00:00`);
    expect(financialMonth(day, date(today))).toEqual({ begin: date(begin), end: date(end) });
  });

  // Stored parameters outlast a test, and the flag set below would change where the first day
  // comes from.
  beforeEach(() => parameters.persistParameters({}));

  test('comes from the phone, unless it knows none or a past one, or the bank wants it calculated in the app', async () => {
    const { phone, logIn } = startSandbox();
    await logIn('marina');
    KovUser.serverDate = '2026-03-04';
    phone.KovRNTesvar.getClientData = (callback) => callback(null, '{"initialDate":"2026-03-02","endDate":"2026-04-01"}');
    expect(await requestFinancialDate()).toEqual(new Date(2026, 3, 1));
    KovUser.serverDate = '2026-04-05';
    // The phone's month ended on April 1, so only its first day, the 2nd, is still used: April 2
    // to May 1.
    expect(await requestFinancialDate()).toEqual(new Date(2026, 4, 1));
    await parameters.persistParameters({ NAO_CONSULTA_DADOS_V3: 'true' });
    KovUser.serverDate = '2026-03-04';
    // With the flag the phone's period is ignored although it would be current, and the month
    // begins on day 1.
    expect(await requestFinancialDate()).toEqual(new Date(2026, 2, 31));

    await parameters.persistParameters({});
    Object.assign(KovUser.currentClient ?? {}, { diaInicioMes: 5 });
    // No text, broken JSON and an empty object all count as an unknown period. The customer's day
    // 5 then comes before the 1 that is passed in, and on March 4 the month ends that same day.
    for (const known of [undefined, '{', '{}']) {
      phone.KovRNTesvar.getClientData = (callback) => callback(null, known);
      expect([await getFinancialDay(1), await requestFinancialDate()]).toEqual([5, new Date(2026, 2, 4)]);
    }
  });
});
