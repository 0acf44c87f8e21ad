/*
 * Tests the schedule from the bank's answer to the screen, against the sandbox in place of the
 * real bank. The usual path is to start a sandbox, log in the company `aurora`, adjust the bank's
 * data or its answers, and only then open the screen, because that is when it loads. What counts
 * as a failure is checked through the alert: its title, its advice and where its button leads.
 */
import { cleanup, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { ACCESS_EXPIRED } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { forgetAnswers } from '@/core/query/testing';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { answering, layOutAtOnce, standBefore } from '@/journeys/testing';
import { type Bank, startSandbox } from '@/sandbox';
import { SAMPLE_CHARGES } from '../../checkout/register/samples/sandbox';
import { findCharge, payCharge } from '../../checkout/register/sandbox';
import { PAYMENT_TYPE } from '../../checkout/shared/codes';
import '@/ui-kit/register';
import { fetchData, NO_ENTRIES } from './operations';
import SearchSchedule from './SearchSchedule';

layOutAtOnce();
// The rendered page, the user and the cached answers outlive a test. A cached schedule would
// otherwise appear in the next test without a request.
beforeEach(() => {
  cleanup();
  KovUser.clear();
  forgetAnswers();
});

/**
 * The alert is drawn by `OverlayHost`, so it has to be rendered beside the screen. The empty
 * navigation is enough as long as no row is pressed.
 */
const open = () =>
  render(
    <>
      <SearchSchedule route={{ name: 'SearchSchedule', params: {} }} navigation={{} as never} />
      <OverlayHost />
    </>,
  );
/** The sales that the bakery has every week go on for ever. */
function stopSelling({ customers }: Bank) {
  const { scheduled } = customers.aurora.accounts[0];
  // Loops over a copy, because `splice` on the list being walked would skip the entry after each
  // removed one. Amounts are in cents, so only sales above R$ 10.000,00 go and the smaller ones
  // stay for the tests.
  for (const plan of [...scheduled]) if (plan.sale && plan.amount > 1_000_000) scheduled.splice(scheduled.indexOf(plan), 1);
}
/**
 * The brands in the order of the rows, which tells both which entries are found and how they are
 * sorted.
 */
const brands = () => screen.queryAllByText(/^(VISA|MASTERCARD|ELO|AMEX)$/).map(({ textContent }) => textContent);

test("the search includes everything that an entry shows, and doesn't send any requests", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  stopSelling(bank);
  const gateway = standBefore(bank);
  open();
  await screen.findByText('R$ 3.124,80');
  const all = brands();
  const firstDay = screen.getAllByText(/^\d\d\/\d\d\/\d{4}$/)[0].textContent;
  // Pairs of a search text and the brands that must remain. Numbers are found with and without
  // their dots: "2500,00" finds R$ 2.500,00, and "30774126" finds the same entries as "30.774".
  // The empty text comes last to show that clearing the search brings back the full list.
  for (const [value, found] of [
    ['visa', ['VISA', 'VISA']],
    ['balcão', ['ELO', 'MASTERCARD']],
    ['30.774', ['ELO', 'MASTERCARD']],
    ['30774126', ['ELO', 'MASTERCARD']],
    ['864,20', ['ELO']],
    ['2500,00', ['VISA']],
    [firstDay, ['VISA', 'MASTERCARD']],
    ['nada', []],
    ['', all],
  ]) {
    fireEvent.change(screen.getByPlaceholderText('Buscar na agenda'), { target: { value } });
    await waitFor(() => expect(brands(), String(value)).toEqual(found));
  }
  // The single request is the first load, so all searches ran on the entries already there.
  expect(gateway.sent(fetchData)).toBe(1);
});

test('a sale by card through a charge is on the day on which the company gets the money, without the fee', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const [card] = bank.customers.marina.cards;
  const charge = findCharge(bank, SAMPLE_CHARGES.everyWay);
  // `amount` and `fee` are in cents, while the bank's answer is in reais, hence the division by
  // 100 below.
  const { amount, fee, creditedOn } = payCharge(bank, { charge, kind: PAYMENT_TYPE.CARTAO, from: { card } });
  const { listaOcorrencia = [] } = await fetchData();
  expect(listaOcorrencia).toContainEqual({
    dataLiquidacao: DateUtil.format(creditedOn),
    nomeCredenciadora: 'Ternio',
    numeroCnpj: expect.any(String),
    nomeBandeira: card.brand,
    valorDisponivel: (amount - fee) / 100,
    valorUtilizado: 0,
  });
});

test.each([
  ['everything has been paid out', 1, 30, 'Não foram encontrados lançamentos futuros'],
  ['the user may not see it', 2, 0, 'Usuário sem poder para consultar agenda.'],
])('if %s, an alert says so and leads back', async (_, user, days, title) => {
  // The second user of the company is refused by the sandbox, which lets only the first one see
  // the sales.
  const { bank, logIn } = startSandbox();
  await logIn('aurora', user);
  bank.clock.advance(days);
  // Runs after the clock has moved, so that it also removes the large sales that are scheduled by
  // then.
  stopSelling(bank);
  // Replaced by an empty function, as there is no screen to go back to. The reset drops calls
  // counted before.
  const goBack = vi
    .spyOn(KovNavigation, 'goBack')
    .mockReset()
    .mockImplementation((() => {}) as never);
  open();
  const alert = within(await screen.findByRole('dialog'));
  alert.getByText(title);
  expect(alert.queryByText(/Tente de novo/)).toBeNull();
  fireEvent.click(alert.getByText('OK'));
  await waitFor(() => expect(goBack).toHaveBeenCalledOnce());
  // A later test spies on `goBack` too and needs the real one underneath.
  goBack.mockRestore();
});

test("the bank's advice and the number of the occurrence don't make an empty schedule a failure", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const reason = { providencia: 'Consulte outro dia.', identificadorOcorrencia: 4711 };
  // The additional fields may end up in the error's message, so this fails if `refusalTitle`
  // compares the message instead of `bankText`.
  standBefore(bank).at(fetchData, answering(422, { error: NO_ENTRIES, ...reason }));
  open();
  within(await screen.findByRole('dialog')).getByText('Não foram encontrados lançamentos futuros');
});

test('the schedule can still be loaded behind the alert, and an expired session leads to a new login', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  const gateway = standBefore(bank);
  const goBack = vi.spyOn(KovNavigation, 'goBack');
  gateway.at(fetchData, answering(503));
  open();
  await screen.findByText('Tente de novo em alguns instantes.');
  // Without an answer of its own, the request goes to the sandbox again, which has entries to
  // show.
  gateway.at(fetchData);
  void renewAnswers();
  await screen.findByText('R$ 3.124,80');
  fireEvent.click(screen.getByText('OK'));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  // The list has loaded by the time the alert is closed, so OK must leave the customer on the
  // screen.
  expect(goBack).not.toHaveBeenCalled();

  cleanup();
  // Without this, the schedule loaded above could be shown from the cache and the 401 would never
  // be seen.
  forgetAnswers();
  gateway.at(fetchData, answering(401));
  open();
  const logInAgain = vi.fn();
  EventBus.subscribe(ACCESS_EXPIRED, 'test', logInAgain);
  fireEvent.click(await screen.findByText('OK'));
  await waitFor(() => expect(logInAgain).toHaveBeenCalledOnce());
});
