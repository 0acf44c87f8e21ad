/*
 * Exercises recurring Pix against the sandbox bank: cancelling a series from its screen and
 * directly through the operation, loading and searching the list, and grouping it by month. Most
 * tests call `start`, then change what the bank answers by standing before it, and finally compare
 * the list with the account's own entries. The bank's clock is moved by hand, so the number of
 * payments made shows whether a series really ended. The logged-in customer is shared state, which
 * is why some tests log in again before they read the list.
 */
import { configure, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { press } from '@/journeys/flow/testing';
import { sectionsOf } from '@/journeys/lists/sections';
import { ENDLESS, RepetitionFrequency } from '@/journeys/series/series';
import { bankDay } from '@/journeys/source/bankDay';
import { answering, type Gateway, hurry, layOutAtOnce, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { cancelSecuritySchedule } from '../cancellation/operations';
import { payByKey } from '../payment/testing';
import { getTransactionsByPeriod } from '../statement/operations';
import { listPeriodicPix, type PixPeriodicRecord } from './operations';
import PixPeriodicTransactions from './PixPeriodicTransactions';
import PixScheduledSeries from './PixScheduledSeries';
import { grouping } from './periodic';

layOutAtOnce();
beforeEach(hurry);
// The clock runs faster here, so this is only a few real seconds.
configure({ asyncUtilTimeout: 1_000_000 });

/**
 * The unsubscribe function does nothing, as a screen that adds a listener expects to get one back.
 */
const navigation = { navigate: vi.fn(), addListener: () => () => {} } as unknown as Navigation;
/**
 * Reads the list anew at each call, for whoever is logged in at that moment. An answer without a
 * list counts as empty.
 */
const waiting = async () => (await listPeriodicPix()).listaPixPeriodicos ?? [];
const record = (dataLiquidacao: string, nomeRecebedor = 'ANA', valor = 10): PixPeriodicRecord => ({
  dataLiquidacao,
  nomeRecebedor,
  valor,
  codigoIdentificador: nomeRecebedor,
});

/**
 * The customer's surroundings are set up before the bank starts. Marina is logged in at the end,
 * and a test that needs somebody else calls `logIn` afterwards.
 */
async function start() {
  pretendKit();
  const sandbox = startSandbox();
  return { ...sandbox, marina: await sandbox.logIn('marina') };
}

it('cancelling any transfer of an active series ends it, and no other series, even if the list lacks its identifier', async () => {
  const { bank, marina, logIn } = await start();
  const weekly = { repeats: true, repetition: { frequency: RepetitionFrequency.WEEKLY, count: ENDLESS } };
  await payByKey('paulo@exemplo.com.br', { amount: Money.cents(11.11), ...weekly });
  await payByKey('joana@exemplo.com.br', { amount: Money.cents(2.22), ...weekly });
  // Counts the payments that have left the account: entries are in cents and negative, so 11.11 is
  // looked up as -1111.
  const paid = (amount: number) =>
    marina.accounts[0].entries.filter((entry) => entry.amount === -amount && entry.reference).length;
  bank.clock.advance(7);
  // The fourth waiting transfer is taken, to show that it needn't be the first. Its identifier and
  // document date are split off, so `series` reaches the screen without them, while the identifier
  // remains at hand for the attempt below.
  const { codigoIdentificador = '', dataDocumento, ...series } = (await waiting()).filter(({ valor }) => valor === 11.11)[3];

  // Another customer who knows the identifier, the amount and the day must still be refused.
  await logIn('lia');
  const named = {
    valor: 11.11,
    dataPagamento: series.dataLiquidacao.replaceAll('/', ''),
    identificadorBacen: codigoIdentificador,
  };
  await expect(cancelSecuritySchedule(named)).rejects.toThrow();

  await logIn('marina');
  // The bank's clock is a week ahead by now, so the app's date has to follow it.
  KovUser.serverDate = bank.clock.now().toISOString();
  // This bank doesn't list later months together with the current one.
  let months = 0;
  // Only the first statement request gets an empty list; later ones pass through to the bank. This
  // forces the second lookup in `identify`, which asks for the transfer's own month.
  const emptyAtFirst: Gateway = (pass) => (months++ === 0 ? answering(200, { listaLancamentos: [] })(pass) : pass());
  standBefore(bank).at(getTransactionsByPeriod.main, emptyAtFirst);
  render(
    <>
      <PixScheduledSeries navigation={navigation} route={{ name: 'PixScheduledSeries', params: { series } }} />
      <OverlayHost />
    </>,
  );
  await screen.findByText('sempre');
  // The first press asks for the cancellation, the second confirms it in the overlay.
  await press('CANCELAR AGENDAMENTO');
  await press('CANCELAR');
  await screen.findByText('Série cancelada');

  bank.clock.advance(7 * 14);
  // Paulo was paid on day 0 and day 7, and then no more. Joana's series runs on to day 105, which
  // is 15 weeks after the first payment and so makes 16 payments.
  expect([paid(1111), paid(222)]).toEqual([2, 16]);
  // A set is compared because only the amounts matter here, not how many transfers of the other
  // series are waiting.
  expect(new Set((await waiting()).map(({ valor }) => valor))).toEqual(new Set([2.22]));
});

it('if the bank only cancels a single transfer, the customer is told so and returns to the others', async () => {
  const { bank, logIn } = await start();
  // `start` has done this already, but the returned object is needed here to read what the
  // customer saw.
  const customer = pretendKit();
  await logIn('bento');
  const [series, ...others] = await waiting();
  // Only the operation that ends a whole series is refused. Cancelling a single transfer still
  // reaches the bank.
  standBefore(bank).at(cancelSecuritySchedule, answering(422, { error: 'Este Pix não está em análise' }));
  const goBack = vi.fn();
  render(
    <>
      <PixScheduledSeries navigation={{ ...navigation, goBack }} route={{ name: 'PixScheduledSeries', params: { series } }} />
      <OverlayHost />
    </>,
  );
  await press('CANCELAR AGENDAMENTO');
  await press('CANCELAR');
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  expect(customer.saw.at(-1)).toContain('ainda há outros desta série');
  // Exactly the first transfer is gone, and the rest of the series is unchanged and in the same
  // order.
  expect(await waiting()).toEqual(others);
});

it("the first transfer of a series ends all of it among the account's future entries, too", async () => {
  const { bank, marina } = await start();
  // The series begins tomorrow, so even its first transfer is still among the future entries.
  const date = DateUtil.format(shift(bank.clock.now(), 1, 'd'));
  const repetition = { frequency: RepetitionFrequency.WEEKLY, count: ENDLESS };
  await payByKey('paulo@exemplo.com.br', { amount: Money.cents(11.11), date, repeats: true, repetition });
  // A function rather than a value, because the entries must be read again after the series has
  // ended.
  const planned = () => marina.accounts[0].scheduled.filter(({ amount }) => amount === 1111);
  const [{ repeats, endSeries }] = planned();
  expect([repeats, planned().length > 1]).toEqual(['weekly', true]);
  endSeries?.();
  expect(planned()).toEqual([]);
});

it("ends the sample series and removes its transfers from the account's future entries", async () => {
  const [account] = (await (await start()).logIn('bento')).accounts;
  const planned = () => account.scheduled.filter(({ repeats }) => repeats === 'weekly');
  const all = await waiting();
  // Both views start with the same six transfers, so two empty results at the end mean that the
  // list and the account agree.
  expect([all.length, planned().length]).toEqual([6, 6]);
  // The third transfer stands for the whole series: cancelling it must also remove the two before
  // it.
  const { valor, dataLiquidacao, codigoIdentificador: identificadorBacen = '' } = all[2];
  await cancelSecuritySchedule({ valor, dataPagamento: dataLiquidacao.replaceAll('/', ''), identificadorBacen });
  expect([await waiting(), planned()]).toEqual([[], []]);
});

it('distinguishes a failure from an empty list', async () => {
  const gateway = standBefore((await start()).bank);
  gateway.at(listPeriodicPix, answering(503, { error: 'Fora do ar' }));
  render(<PixPeriodicTransactions navigation={navigation} route={{ name: 'PixPeriodicTransactions', params: {} }} />);
  await screen.findByText('Não foi possível carregar');
  // An answer without any list is a success with no records, so the retry must lead to the empty
  // text and not to the error.
  gateway.at(listPeriodicPix, answering(200, {}));
  await press('Tentar de novo');
  await screen.findByText('Você não possui nenhum Pix agendado.');
});

it('searches the data that the caller has loaded, and keeps the search field if nothing is found', async () => {
  const gateway = standBefore((await start()).bank);
  const periodicTransactions = [record('05/03/2040', 'JOÃO LIMA', 1250), record('07/04/2040')];
  render(
    <PixPeriodicTransactions
      navigation={navigation}
      route={{ name: 'PixPeriodicTransactions', params: { periodicTransactions } }}
    />,
  );
  // The field is looked up at each call. After a search without results this fails if the screen
  // has removed it.
  const searchFor = async (value: string) =>
    fireEvent.change(await screen.findByPlaceholderText('Busque por título ou valor'), { target: { value } });
  // The terms cover the formatted amount, the name in lower case and part of the date. Searching
  // for "ninguém" in between ensures that each result comes from its own term.
  for (const term of ['1.250', 'lima', '05/03']) {
    await searchFor('ninguém');
    await screen.findByText('Nenhum resultado encontrado');
    await searchFor(term);
    await screen.findByText(/João Lima/);
    expect(screen.queryByText(/Ana$/)).toBeNull();
  }
  // `loadPage` takes the records it is given, so the bank must not be asked even once.
  expect(gateway.sent(listPeriodicPix)).toBe(0);
});

it('groups by month in the given order, and separates the same month of different years', () => {
  // Titles leave out the current year, so it is taken from the bank's day to keep the test valid
  // in any year.
  const year = bankDay().slice(-4);
  const records = [`05/03/${year}`, `05/02/${year}`, `09/03/${year}`, '05/03/2099'].map((day) => record(day));
  // The third record joins the first group although February lies between them, and March 2099
  // stays apart from this year's March.
  expect(sectionsOf(records, grouping).map(({ title, data }) => [title, data.length])).toEqual([
    ['Março', 2],
    ['Fevereiro', 1],
    ['Março de 2099', 1],
  ]);
});
