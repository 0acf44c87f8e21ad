/*
 * Runs card actions against the sandbox bank without rendering a screen. `start` logs in and
 * returns both sides of one card: `atBank` is the bank's own record, `card` is what the app has
 * loaded. The tests call the app's functions, then look at the bank's record, at the messages in
 * `screen.saw` or at the calls to the mocked navigation. After a change they load the card again
 * with `firstCard`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { registerJourneyOpener } from '@/core/ports';
import { keepSecret, revealHeld } from '@/core/user';
import { pretendKit, standBefore } from '@/journeys/testing';
import { invoicesOf, startSandbox } from '@/sandbox';
import { askAutomaticDebit, releaseCard } from '../controls/actions';
import { controlOptions } from '../controls/options';
import { hasCardPassword } from '../credential';
import { changeDueDay } from '../due-day/changeDueDay';
import { defineCardOption, isOffered, openCardOption } from '../options';
import { consultCardQrCode } from '../qr/consultCardQrCode';
import { payQrCode } from '../qr/operations';
import { payByCard } from '../qr/pay';
import { TERMINAL_CODE } from '../qr/sandbox';
import { type Card, loadCards, refreshCards } from '../store';

// Vitest moves the mocks above the imports, so the actions under test get them too. `keepSecret`
// is called only when a password is asked for, and by then its import is ready.
vi.mock('@/journeys/order/askSecret', () => ({ askSecret: async () => keepSecret('112233') }));
// `hide` has to call `then`, or whatever waits for the end of the animation would never run.
vi.mock('@/ui-kit/overlays/KovReinforcementAnimation', () => ({
  KovReinforcementAnimation: { show() {}, leave() {}, hide: (_: boolean, then: () => void) => then() },
}));

const stack = { navigate: vi.fn(), push: vi.fn(), replace: vi.fn() };
const navigation = stack as unknown as Navigation;
const firstCard = async () => (await loadCards()).cards[0];
// All tests share `stack`, and checks such as `toHaveBeenCalledOnce` are right only if earlier
// calls are cleared.
beforeEach(() => void vi.clearAllMocks());

async function start() {
  const screen = pretendKit();
  const { bank, logIn } = startSandbox();
  const [atBank] = (await logIn('marina')).cards;
  // The store is a module that outlives a test, while each start makes a new sandbox. So the
  // refresh comes before the card is read.
  await refreshCards();
  return { screen, bank, atBank, card: await firstCard() };
}

// Each row overrides fields of a loaded card. In the third the bank doesn't say whether the card
// is blocked, so neither blocking nor unblocking is offered.
it.each<[Partial<Card>, string[]]>([
  [{}, ['BLOQUEAR_CARTAO', 'USO_EXTERIOR']],
  [{ indicadorBloqueioProvisorio: 'S' }, ['DESBLOQUEAR_CARTAO']],
  [{ indicadorBloqueioProvisorio: undefined }, ['USO_EXTERIOR']],
  [{ indicadorPendenciaLiberacao: 'S' }, ['LIBERAR_CARTAO', 'BLOQUEAR_CARTAO']],
])('offers a card with %o what it can do', async (state, expected) => {
  const { card } = await start();
  const offered = controlOptions.filter((option) => isOffered(option, { ...card, ...state })).map(({ id }) => id);
  // The pattern keeps only the options that the table is about, so other controls can be added
  // without changing it.
  expect(offered.filter((id) => /BLOQUEAR|LIBERAR|EXTERIOR/.test(id))).toEqual(expected);
});

it('opens an option with neither number nor password in the route, and shows a failed load', async () => {
  const { card } = await start();
  const option = defineCardOption({ id: 'x', label: '', iconName: 'lock', place: 'more', password: true, target: 'CardInfo' });
  await openCardOption(option, card, navigation);
  expect(stack.navigate.mock.calls).toEqual([['CardInfo', { cardId: card.id, cardAccountNumber: card.numeroContaCartao }]]);
  expect(hasCardPassword(card)).toBe(true);

  // The password is given before the load fails. So `navigate` must stay at its one call from
  // above, and the password must be forgotten again.
  await openCardOption({ ...option, load: () => Promise.reject(new Error('Fora do ar')) }, card, navigation);
  await vi.waitFor(() => expect(stack.push).toHaveBeenCalledWith('FeedbackFlow', expect.anything()));
  expect(stack.navigate).toHaveBeenCalledOnce();
  expect(hasCardPassword(card)).toBe(false);
});

it('asks for the automatic debit that is wanted, and sends that', async () => {
  const { screen, atBank, card } = await start();
  screen.says = 'no';
  await askAutomaticDebit(card, navigation);
  expect([screen.saw.at(-1), atBank.isDebitedAutomatically]).toEqual(['Alteração não efetuada', false]);
  screen.says = 'yes';
  await askAutomaticDebit(card, navigation);
  expect([screen.saw.at(-1), atBank.isDebitedAutomatically]).toEqual(['Adesão efetuada com sucesso.', true]);
  // The direction depends on the card that is passed in. `card` still has the debit switched off,
  // so cancelling needs a newly loaded one.
  await askAutomaticDebit(await firstCard(), navigation);
  expect(screen.saw).toContainEqual(expect.stringContaining('será desabilitado'));
  expect([screen.saw.at(-1), atBank.isDebitedAutomatically]).toEqual(['Adesão cancelada com sucesso.', false]);
});

it('moves the due day from the next invoice on, and not twice in thirty days', async () => {
  const { screen, bank, atBank, card } = await start();
  // `days(true)` collects the due days of the invoices in state FUTURA, `days(false)` those of all
  // others. A set with one element means that they all agree.
  const days = (future: boolean) =>
    new Set(
      invoicesOf(atBank, bank.clock.now()).flatMap(({ state, due }) => ((state === 'FUTURA') === future ? due.getDate() : [])),
    );
  expect(await changeDueDay(card, 25)).toBe(true);
  expect([days(false), days(true)]).toEqual([new Set([10]), new Set([25])]);
  // The refused change to day 5 must leave the 25 in place, as the last line checks.
  expect(await changeDueDay(card, 5)).toBe(false);
  expect(screen.saw).toContainEqual(expect.stringContaining('30 dias'));
  expect((await firstCard()).diaVencimentoConta).toBe(25);
});

it("charges a terminal's code to the card, and never again after a lost answer", async () => {
  const { bank, atBank, card } = await start();
  const gateway = standBefore(bank);
  const before = atBank.available;
  // Takes the payment data from the parameters of the latest navigation, which is how the next
  // screen would get them.
  const read = async () => {
    await consultCardQrCode(TERMINAL_CODE, card, navigation);
    return stack.navigate.mock.lastCall?.[1].paymentData;
  };
  await payByCard(await read(), card, navigation);
  // Amounts at the bank are in cents: R$ 129,90.
  expect(before - atBank.available).toBe(12_990);

  const second = await read();
  bank.misbehave(payQrCode, 'lost after acting');
  await payByCard(second, card, navigation);
  await payByCard(second, card, navigation);
  // Three payments are tried, but only two requests go out: one for the first code, and one for
  // the second, which the bank carries out although its answer is lost. The repeat with the same
  // data isn't sent.
  expect(gateway.sent(payQrCode)).toBe(2);
  expect(stack.replace).toHaveBeenCalledOnce();
});

it("hands the bank's journey a new card's number outside its route, and asks for the list afterwards", async () => {
  const { atBank, card } = await start();
  const opener = vi.fn((_journey: { requestParams?: object }) => true);
  registerJourneyOpener(opener);
  await releaseCard(card, navigation);
  const [journey] = opener.mock.calls[0];
  // The journey itself must not contain the number, which only `revealHeld` brings back from its
  // parameters.
  expect(JSON.stringify(journey)).not.toContain(atBank.number);
  expect(revealHeld(journey.requestParams ?? {})).toMatchObject({
    numeroPlastico: atBank.number,
    nomeModalidade: 'Kovara Ouro Visa',
  });
  // Changed directly at the bank, so the app can only know of it if it asks for the list again.
  atBank.isBlocked = true;
  expect((await firstCard()).indicadorBloqueioProvisorio).toBe('S');
});
