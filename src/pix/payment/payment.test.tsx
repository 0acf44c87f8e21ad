/*
 * Plays whole Pix payments on the real screens against a sandbox bank, and checks what the
 * customer sees as well as what leaves the account. `start` logs in, begins the flow and renders
 * its first screen; `enter` and `confirm` then type and press as a customer would. Faults come
 * from two places: `misbehave` changes the bank itself, while `standBefore` intercepts requests on
 * their way to it. Many cases concern payments with an unknown outcome, where a careless second
 * order would pay twice.
 */
import { cleanup, configure, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { RepetitionFrequency } from '@/journeys/series/series';
import { bankDay } from '@/journeys/source/bankDay';
import { answering, type Gateway, hurry, pretendKit, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { cancelPixPayment } from '../cancellation/operations';
import { consultPaymentState } from '../shared/askState';
import { PAYMENT_ORIGIN } from '../shared/tables';
import PixPaymentSummary from './confirm/PixPaymentSummary';
import CdcDebitAuthorization from './credit/CdcDebitAuthorization';
import CdcGeneralClauses from './credit/CdcGeneralClauses';
import CdcPixConfirmation from './credit/CdcPixConfirmation';
import CdcPixParcels from './credit/CdcPixParcels';
import { calculateCardCost, listPixCards } from './credit/card/operations';
import PixCardSelection from './credit/card/PixCardSelection';
import { getFormsPaymentV2, NO_FORMS } from './credit/operations';
import { decide, type PixDraft } from './draft';
import { pixFlow } from './flow';
import { remitPayment, verificationDictPayment } from './operations';
import { consultIdentifier } from './payee/consultIdentifier';
import PixRecurrent from './recurrence/PixRecurrent';
import PixPaymentConfirmation from './result/PixPaymentConfirmation';
import PixPaymentValue from './value/PixPaymentValue';

// What an earlier test has left open is only forgotten at the end of its login.
beforeEach(KovUser.clear);
beforeEach(hurry);
// The clock runs faster here, so this is only a few real seconds.
configure({ asyncUtilTimeout: 1_000_000 });

/**
 * `Stack` finds screens by route name, so a screen that a test reaches has to be listed here.
 */
const screens: Record<string, typeof PixPaymentValue> = {
  PixPaymentValue,
  PixRecurrent,
  PixPaymentSummary,
  PixPaymentConfirmation,
  CdcPixParcels,
  CdcDebitAuthorization,
  CdcGeneralClauses,
  CdcPixConfirmation,
  PixCardSelection,
  PixInitial: ({ route }) => <Text>{route.name}</Text>,
};

interface Route {
  name: string;
  params?: object;
}

/** Shows the screen that was opened last. */
function Stack({ first }: { first: Route }) {
  const [route, setRoute] = useState(first);
  // Created once, so the screens get the same navigation object in each render and effects that
  // depend on it don't run again.
  const [navigation] = useState(() => {
    const stack = {
      navigate: setRoute,
      // A dispatched action brings a whole list of routes, of which only the last would be
      // visible.
      dispatch: (action: any) => setRoute(action.payload.routes.at(-1)),
      addListener: () => () => {},
      goBack: () => {},
      getState: () => ({ routes: [] }),
    };
    return stack as unknown as Navigation;
  });
  const Screen = screens[route.name];
  // The key makes React mount a new screen when the name changes, so no state is carried from one
  // to the next.
  return <Screen key={route.name} navigation={navigation} route={{ params: {}, ...route }} />;
}

/**
 * `choices` are decisions already made for the draft, such as a later date. Each call creates a
 * new sandbox, and what the app itself remembers stays until the login ends.
 */
async function start(key: string, who: 'marina' | 'aurora' = 'marina', choices: Partial<PixDraft> = {}) {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  bank.customers[who].pilots.push('PIX_CREDIT_CARD_PAYMENT');
  const { accounts } = await logIn(who);
  const before = accounts[0].balance;
  const navigate = vi.fn();
  // The flow begins before anything is rendered, with a navigation that only records calls. The
  // last recorded route then becomes the first screen of `Stack`.
  pixFlow.begin(decide(await consultIdentifier(key, PAYMENT_ORIGIN.KEY), choices), {
    navigate,
    getState: () => ({ routes: [] }),
  } as unknown as Navigation);
  render(
    <>
      <Stack first={navigate.mock.lastCall?.[0]} />
      <OverlayHost />
    </>,
  );
  // `spent` reads the balance when it is called, so it can be used repeatedly. It counts cents:
  // 12050 for R$ 120,50.
  return { bank, customer, spent: () => before - accounts[0].balance };
}

/**
 * The field takes the digits as cents, so '5000' is R$ 50,00.
 */
async function enter(amount: string) {
  fireEvent.change(await screen.findByLabelText('Valor'), { target: { value: amount } });
  fireEvent.click(screen.getByText('Continuar'));
}
/**
 * Enter already submits the password, and the button is pressed right after it. Tests that use
 * this and then check the amount spent therefore also prove that two presses send one order.
 */
async function confirm(button: string) {
  const password = await screen.findByLabelText('Senha de 8 dígitos');
  fireEvent.change(password, { target: { value: '11223344' } });
  fireEvent.keyDown(password, { key: 'Enter' });
  fireEvent.click(screen.getByText(button)); // a second, impatient press
}

it('continues from the recipient to the result, and never pays twice', async () => {
  const { spent } = await start('paulo@exemplo.com.br');
  await enter('0');
  await screen.findByText('O valor do pagamento deve ser maior que R$ 0,00');
  await enter('12050');
  const password = await screen.findByLabelText('Senha de 8 dígitos');
  // A wrong password must leave the screen usable, so the right one is typed in the same place
  // afterwards.
  fireEvent.change(password, { target: { value: '99999999' } });
  fireEvent.keyDown(password, { key: 'Enter' });
  await screen.findByText(/Senha incorreta/);
  await confirm('Enviar R$ 120,50');
  await screen.findByText('Pix enviado');
  expect(spent()).toBe(12_050);
});

// Midnight passes either on the screen for the amount or on the one for the password. In both
// cases the order has to carry the new date, not the one with which the draft began.
it.each(['Continuar', 'Enviar R$ 120,50'])('is for the new day if midnight passes before pressing "%s"', async (button) => {
  const { bank } = await start('paulo@exemplo.com.br');
  const passMidnight = async () => {
    // Months count from zero, so this is 16 May, five minutes after midnight.
    vi.setSystemTime(new Date(2026, 4, 16, 0, 5));
    // Going on before the draft has noticed the new day would test nothing, so this waits for its
    // date.
    await waitFor(() => expect(Object.values(pixFlow.drafts.getState()).at(-1)?.date).toBe('16/05/2026'));
  };
  await screen.findByLabelText('Valor');
  if (button === 'Continuar') await passMidnight();
  await enter('12050');
  await screen.findByLabelText('Senha de 8 dígitos');
  if (button !== 'Continuar') await passMidnight();
  const gateway = standBefore(bank);
  await confirm('Enviar R$ 120,50');
  await screen.findByText('Pix enviado');
  expect(gateway.lastTo(remitPayment)).toMatchObject({ dataPagamento: '16052026' });
});

it('cancels a whole series if the customer regrets it at once', async () => {
  const repetition = { frequency: RepetitionFrequency.WEEKLY, count: 3 };
  const { bank } = await start('paulo@exemplo.com.br', 'marina', {
    date: bankDay(1),
    repeats: true,
    repetition,
  });
  await enter('12050');
  await screen.findByText('Como você quer repetir este Pix?');
  fireEvent.click(screen.getByText('Continuar'));
  await confirm('Agendar R$ 120,50');
  await screen.findByText('Pix agendado');
  fireEvent.click(screen.getByText('CANCELAR AGENDAMENTO'));
  await screen.findByText('Deseja cancelar a série de Pix agendados?');
  // `getByText` throws if the text is missing, so this line is a check too. It gives meaning to
  // the later one that "Repetir" has gone.
  screen.getByText('Repetir');
  fireEvent.click(screen.getByText('CANCELAR'));
  await screen.findByText('Pix cancelado');
  expect(screen.queryByText('Repetir')).toBeNull();
  // The bank's clock moves past the scheduled days, so a payment of the series that was still
  // standing would now appear among the entries.
  bank.clock.advance(30);
  expect(bank.customers.marina.accounts[0].entries.filter(({ amount }) => amount === -12_050)).toEqual([]);
});

it("notices that a payment has been cancelled although the bank's answer was lost", async () => {
  const { bank } = await start('paulo@exemplo.com.br', 'marina', { date: bankDay(1) });
  await enter('12050');
  await confirm('Agendar R$ 120,50');
  await screen.findByText('Pix agendado');
  // The bank carries out the cancellation, but its answer never arrives. The app can only show the
  // right result by finding out what became of the payment.
  bank.misbehave(cancelPixPayment, 'lost after acting');
  fireEvent.click(screen.getByText('CANCELAR AGENDAMENTO'));
  fireEvent.click(await screen.findByText('CONFIRMAR'));
  await screen.findByText('Pix cancelado');
});

it('never shows a refused payment as completed', async () => {
  const { customer, spent } = await start('recusa@exemplo.com.br');
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  await vi.waitFor(() => expect(customer.saw.at(-1)).toMatch(/recusou este Pix/));
  expect(screen.queryByText('Concluído')).toBeNull();
  expect(spent()).toBe(0);
});

it('says if nobody knows whether the money was sent, and first offers to ask the bank', async () => {
  const { bank, spent } = await start('paulo@exemplo.com.br');
  bank.misbehave(remitPayment, 'lost after acting');
  // `misbehave` returns a function that ends the fault. Until then the app can't learn that the
  // money has in fact been sent.
  const reachable = bank.misbehave(consultPaymentState, 'fail');
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  await screen.findByText('Ainda não sabemos se o Pix saiu');
  const again = await screen.findByText('Consultar de novo');
  // As long as the outcome is unknown, offering another Pix would invite a double payment.
  expect(screen.queryByText('Fazer outro Pix')).toBeNull();
  reachable();
  fireEvent.click(again);
  await screen.findByText('Pix enviado');
  expect(spent()).toBe(5000);

  // Now the customer knows, so they can send the same again without a question.
  cleanup();
  // The login hasn't ended, so an unsettled payment would still be remembered and bring up a
  // question before this equal one. None may appear, because the result has been shown.
  await start('paulo@exemplo.com.br');
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  await screen.findByText('Pix enviado');
});

it('asks the customer to log in again if the login has expired when the bank is asked about a payment', async () => {
  const { bank, customer } = await start('paulo@exemplo.com.br');
  const line = standBefore(bank);
  bank.misbehave(remitPayment, 'lost after acting');
  const reachable = bank.misbehave(consultPaymentState, 'fail');
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  const again = await screen.findByText('Consultar de novo');
  reachable();
  // The 401 is held back until the screen says that it is asking the bank, so the login expires in
  // the middle of the question.
  line.at(consultPaymentState, async (pass) => {
    await screen.findByText(/Estamos consultando o banco/);
    return answering(401)(pass);
  });
  fireEvent.click(again);
  await vi.waitFor(() => expect(customer.saw.at(-1)).toMatch(/Seu acesso expirou/));
});

const aMinute = () => new Promise((resolve) => setTimeout(resolve, 60_000));

/** Answers the order with an error status, and delivers it to the bank only when the test says so. */
function holdOrder(line: ReturnType<typeof standBefore>, status: number) {
  // Set when the order is sent, so the returned function may only be called after that.
  let pass: Parameters<Gateway>[0];
  line.at(remitPayment, (given) => {
    pass = given;
    return answering(status)(given);
  });
  return () => pass();
}

// The third column answers the questions about the payment in the bank's place. Without it they
// reach the bank, which truthfully knows of no payment, because the order is still held. Neither
// that nor a 404 page proves that the order won't arrive later.
it.each<[string, number, Gateway?]>([
  ['a 504, and the bank knows of no such payment', 504],
  ['a bare 408', 408],
  ['a 504, and a gateway answers the questions with its 404 page', 504, answering(404, '<html>Not Found</html>')],
])("doesn't suggest a second payment after %s", async (_, status, questions) => {
  const { bank, customer, spent } = await start('paulo@exemplo.com.br');
  const line = standBefore(bank);
  const arrive = holdOrder(line, status);
  line.at(consultPaymentState, questions);
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  const again = await screen.findByText('Consultar de novo');
  expect(screen.getByText('Ainda não sabemos se o Pix saiu')).toBeTruthy();
  // Loader messages are left out. Nothing else may have been shown, because an ordinary error
  // message would sound as if the payment had failed.
  expect(customer.saw.filter((text) => !text.includes('loader'))).toEqual([]);

  // Now the delayed order reaches the bank and is carried out, so asking again finds it. A second
  // order in the meantime would have cost another R$ 50,00.
  await arrive();
  line.at(consultPaymentState);
  fireEvent.click(again);
  await screen.findByText('Pix enviado');
  expect([spent(), line.sent(remitPayment)]).toEqual([5000, 1]);
});

it("pays nothing if the customer doesn't want to repeat a payment of which nobody knows, and leaves", async () => {
  const { bank } = await start('paulo@exemplo.com.br');
  // This gateway answers without passing the order on, so the bank never gets it, but the app
  // can't tell.
  standBefore(bank).at(remitPayment, answering(504));
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  await screen.findByText('Consultar de novo');

  cleanup();
  const { spent } = await start('paulo@exemplo.com.br');
  await enter('2000');
  await confirm('Enviar R$ 20,00');
  // The question names the open payment of R$ 50,00, not the R$ 20,00 just entered. `\s` also
  // matches the non-breaking space that currency formats may contain.
  await screen.findByText(/“Enviar R\$\s50,00 para Paulo Menezes”/);
  // The spy has to be in place before the press that leaves the flow.
  const reset = vi.spyOn(KovNavigation, 'reset');
  fireEvent.click(screen.getByText('Não fazer de novo'));
  // The statement there also lists transfers, in case it was one.
  await vi.waitFor(() => expect(reset).toHaveBeenCalledWith(0, [expect.objectContaining({ name: 'HomeTabContainer' })]));
  expect(spent()).toBe(0);
});

it('asks before a second payment if the customer has left before reading what has become of the first', async () => {
  const { bank } = await start('paulo@exemplo.com.br');
  const line = standBefore(bank);
  bank.misbehave(remitPayment, 'lost after acting');
  line.at(consultPaymentState, answering(503));
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  const again = await screen.findByText('Consultar de novo');
  const answered = vi.fn();
  // The screen is removed while the question is under way, so the answer arrives when nobody can
  // read it. It must not settle the payment, or the same order could be repeated without a
  // warning.
  line.at(consultPaymentState, (pass) => {
    cleanup();
    return pass().finally(answered);
  });
  fireEvent.click(again);
  await vi.waitFor(() => expect(answered).toHaveBeenCalled());
  // Leaves time for anything that still follows the answer before the next payment begins.
  await aMinute();

  await start('paulo@exemplo.com.br');
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  await screen.findByText(/“Enviar R\$\s50,00 para Paulo Menezes”/);
});

it('sends no order if the customer logs out during a second attempt', async () => {
  const { bank, customer, spent } = await start('paulo@exemplo.com.br');
  const line = standBefore(bank);
  // A clear refusal with the bank's own text, unlike a timeout, leaves no doubt, so the customer
  // may try again on the same screen.
  line.at(remitPayment, answering(422, { error: 'Tente mais tarde' }));
  await enter('5000');
  await confirm('Enviar R$ 50,00');
  await vi.waitFor(() => expect(customer.saw.at(-1)).toBe('Tente mais tarde'));

  line.at(remitPayment);
  // The check before the order succeeds, and the login ends just as its answer returns. This hits
  // the gap between the check and the order.
  line.at(verificationDictPayment, (pass) => pass().finally(KovUser.clear));
  await aMinute();
  await confirm('Enviar R$ 50,00');
  await vi.waitFor(() => expect(KovUser.isUserLoggedIn()).toBe(false));
  // An order sent by mistake would need time to show up, so the counts are only read after a
  // pause.
  await aMinute();
  // The one order is the refused first attempt, and its message is still the last: the second
  // attempt ends silently.
  expect([spent(), line.sent(remitPayment), customer.saw.at(-1)]).toEqual([0, 1, 'Tente mais tarde']);
});

it("lets a company pay with its account's password", async () => {
  const { spent } = await start('paulo@exemplo.com.br', 'aurora');
  await enter('5000');
  // A company signs with six digits instead of eight, so `confirm`, which looks for the longer
  // password, can't be used.
  fireEvent.change(await screen.findByLabelText('Senha de 6 dígitos'), { target: { value: '112233' } });
  fireEvent.click(screen.getByText('Enviar R$ 50,00'));
  await screen.findByText('Pix enviado');
  expect(spent()).toBe(5000);
});

it("offers instalments if there isn't enough money, and one password signs both payment and credit", async () => {
  const { bank, spent } = await start('paulo@exemplo.com.br');
  const { accounts, investments } = bank.customers.marina;
  const [account] = accounts;
  investments.length = 0; // the bank would redeem them for her
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  // Emptying the account counts as spent as well. The same figure at the end shows that the
  // payment was financed by the credit and took nothing from the account.
  const emptied = spent();

  await enter('200000');
  await confirm('Enviar R$ 2.000,00');
  fireEvent.click(await screen.findByText('Ver parcelas'));
  fireEvent.click(await screen.findByText(/^6x de/));

  // The chosen instalments appear again on the next screen. Waiting for them keeps the press on
  // "Continuar" from coming too early.
  await screen.findByText(/^6x de/);
  fireEvent.click(screen.getByText('Continuar'));
  fireEvent.click(await screen.findByText('Autorizar e continuar'));
  fireEvent.click(await screen.findByText('Aceitar e continuar'));
  await screen.findByText('Termos do contrato');
  await confirm('Enviar R$ 2.000,00');
  await screen.findByText('Comprovante Parcela Pix');
  expect(spent()).toBe(emptied);
});

it('nobody allows the debit of instalments without its terms', async () => {
  const { bank, customer } = await start('paulo@exemplo.com.br');
  const [account] = bank.customers.marina.accounts;
  bank.customers.marina.investments.length = 0;
  bank.move({ from: account, amount: account.balance, description: 'Saque' });
  // The answer is successful but contains only a title. Without the terms the flow has to stop
  // with NO_FORMS, before the customer can authorise a debit.
  standBefore(bank).at(getFormsPaymentV2, answering(200, { textoTituloPagamento: 'Como as parcelas são pagas' }));
  await enter('200000');
  await confirm('Enviar R$ 2.000,00');
  fireEvent.click(await screen.findByText('Ver parcelas'));
  fireEvent.click(await screen.findByText(/^6x de/));
  await screen.findByText(/^6x de/);
  fireEvent.click(screen.getByText('Continuar'));
  await vi.waitFor(() => expect(customer.saw.at(-1)).toBe(NO_FORMS));
  expect(screen.queryByText('Autorizar e continuar')).toBeNull();
});

it('shows what a card costs before it pays', async () => {
  const { bank, customer } = await start('paulo@exemplo.com.br');
  const line = standBefore(bank);
  // The cost arrives without its financed amount. An incomplete cost must end in an error, not in
  // a payment whose price the customer hasn't seen.
  line.at(calculateCardCost, without('valorFinanciado'));
  // `enter` would go on at once, but the card has to be chosen on this screen first.
  fireEvent.change(await screen.findByLabelText('Valor'), { target: { value: '12000' } });
  await aMinute(); // Cards are offered once the bank has approved the customer.
  fireEvent.click(screen.getByText('Transferir com'));
  fireEvent.click(await screen.findByText('Cartão de crédito'));
  await screen.findByRole('button', { name: /^Transferir com.*Cartão de crédito/ });
  fireEvent.click(screen.getByText('Continuar'));
  // The list of cards fails once, to check that it can be loaded again without starting the
  // payment over.
  line.at(listPixCards, answering(500));
  fireEvent.click(await screen.findByText('CONTINUAR'));
  await screen.findByText('Erro ao carregar cartões');
  line.at(listPixCards);
  fireEvent.click(screen.getByText('Tentar de novo'));
  fireEvent.click(await screen.findByText('AVANÇAR'));
  await vi.waitFor(() => expect(customer.saw.at(-1)).toMatch(/^Erro ao calcular o custo/));

  line.at(calculateCardCost);
  await aMinute(); // Buttons ignore a second press that follows at once.
  fireEvent.click(screen.getByText('AVANÇAR'));
  await screen.findByText('Enviar R$ 120,00');
  // The recipient gets R$ 120,00 and the card is charged R$ 125,25, so the R$ 5,25 of costs are
  // visible before the customer confirms.
  expect(screen.getByText('R$ 125,25')).toBeTruthy();
});
