/*
 * Tests the list of requests a customer has received, the screen for a single request by a
 * dependant, and where the next payment starts. `start` boots the sandbox bank and logs Marina in,
 * `show` renders one screen with a mocked navigation, and `payment` reads the draft that the
 * screen created. Tests that need exact pages or failures script the bank's answers, the others
 * run on the sandbox's own charges. `start` has to come before `show`, because the screens load
 * their data as the logged-in customer.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, it, vi } from 'vitest';
import { BUNDLES } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { bankChanged } from '@/core/query';
import { OverlayHost } from '@/design-system/overlay';
import { press } from '@/journeys/flow/testing';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { answer, type Bank, noted, startSandbox } from '@/sandbox';
import { getTransactionRequestDetailsV3 } from '../../charges/operations';
import { type Charge, charges, codeOf, issue, stateOf } from '../../charges/record/sandbox';
import { newPayment } from '../../payment/draft';
import { pixFlow } from '../../payment/flow';
import { decodeQrcode } from '../../payment/payee/decode';
import { payAgain } from '../../payment/result/leaveResult';
import { asPerson } from '../../shared/sandbox';
import { beginIn } from '../../shared/testing';
import { getRequestsReceived, NO_DUE_DATE, type ReceivedPage, type ReceivedRequest } from '../operations';
import PixReceivedRequests from './PixReceivedRequests';
import PixRequestMoneyDetailsReceivement from './PixRequestMoneyDetailsReceivement';
import { datesOf, verifyExpirationDate } from './requests';

/**
 * The defaults pass the list's filter: the issuer isn't Marina and the last day never comes. A
 * test therefore only states what it changes.
 */
const request = (more?: Partial<ReceivedRequest>): ReceivedRequest => ({
  codigoIdentificadorSolicitacao: 1,
  codigoClienteSolicitante: 5,
  nomeSolicitante: 'ANA DE SOUZA',
  valorSolicitacao: 10,
  textoSolicitacao: '',
  dataVencimentoSolicitacao: NO_DUE_DATE,
  dataFimVigenciaSolicitacao: '9999-12-31',
  ...more,
});

// A timestamp takes precedence over the last day: the fifth request runs until 20/03, but its time
// passed at 13:59:59 on 15/03, so it can't be paid at 14:00. Without a timestamp, the whole last
// day counts. The year only appears for 2032, as it differs from the current one.
it.each([
  ['2031-03-15', undefined, true, '15/03 23h59'],
  ['2031-03-14', undefined, false, '14/03 23h59'],
  ['2032-01-02', undefined, true, '02/01/2032 23h59'],
  ['2031-03-15', '2031-03-15T14:30:00', true, '15/03 14h30'],
  ['2031-03-20', '2031-03-15-13.59.59.000', false, '15/03 13h59'],
  ['2032-01-02', '2032-01-02-08.05.00.000', true, '02/01/2032 08h05'],
])('at 14:00 on 15/03/2031, a request valid until %s (%s) can be paid: %s', (lastDay, timestampExpiracao, isPayable, value) => {
  // Months count from zero, so 2 is March.
  const now = new Date(2031, 2, 15, 14);
  const given = request({ dataFimVigenciaSolicitacao: lastDay, timestampExpiracao });
  const until = { label: 'Pode ser pago até', value };
  expect(verifyExpirationDate(given, now)).toBe(isPayable);
  expect(datesOf(given, now)).toEqual([until]);
  // A due date that has passed, here 10/03, only adds a line in front. It doesn't change until
  // when the request can be paid.
  expect(datesOf({ ...given, dataVencimentoSolicitacao: '2031-03-10' }, now)).toEqual([
    { label: 'Vencimento', value: '10/03/2031' },
    until,
  ]);
});

const stack = () => ({
  navigate: vi.fn(),
  goBack: vi.fn(),
  dispatch: vi.fn(),
  addListener: () => () => {},
  getState: () => ({ routes: [] }),
});

/**
 * Renders a screen the way the navigator would, with the code as its route parameter. The result
 * contains the mocks, so that tests can check where the screen went.
 */
function show(Screen: ComponentType<ScreenProps<any>>, qrcode?: string) {
  const navigation = stack();
  const { unmount } = render(
    <>
      <Screen navigation={navigation as unknown as Navigation} route={{ name: 'Screen', params: { qrcode } }} />
      <OverlayHost />
    </>,
  );
  // The draft is found by the flow id in the parameters of the last `navigate` call. An earlier
  // call would end the wait at once, so clear the mock first if the screen has already navigated.
  async function payment() {
    await waitFor(() => expect(navigation.navigate).toHaveBeenCalled());
    return pixFlow.drafts.getState()[navigation.navigate.mock.lastCall?.[0].params.flow];
  }
  return { ...navigation, unmount, payment };
}

/**
 * With `pages`, the list is answered from them in order, and `asked` records the position each
 * request continued from. Without them, the sandbox answers.
 */
async function start(pages?: (ReceivedPage | undefined)[]) {
  const customer = pretendKit();
  const asked: number[] = [];
  // `push` returns the new length, so the first request gets `pages[0]`. Once the pages have run
  // out, the answer is empty.
  const paged = answer(getRequestsReceived, ({ body }) => pages?.[asked.push(body.numeroUltimaSolicitacaoPagador) - 1] ?? {});
  const sandbox = startSandbox({ answers: pages ? [paged] : [] });
  await sandbox.logIn('marina');
  return { ...sandbox, customer, asked };
}

const NONE = 'Que bom! Você não tem nenhuma cobrança para pagar.';
const ofLia = (bank: Bank) => charges(bank).find(({ name }) => name === 'Estojo de canetas') as Charge;

it("lists dependants' requests separately, searches within the tab, and pays other charges at today's price", async () => {
  await start();
  const { navigate, payment } = show(PixReceivedRequests);
  await press('OK'); // the welcome
  await press('Lia Duarte Alves');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('PixRequestMoneyDetailsReceivement', { qrcode: expect.any(String) }));
  expect(screen.queryByText('Bento Siqueira Lima')).toBeNull();
  // Opening Lia's request has already called `navigate`. Without this, `payment` would look for a
  // draft in that old call.
  navigate.mockClear();

  await press('Cobranças Kov');
  const search = (value: string) =>
    fireEvent.change(screen.getByPlaceholderText('Busque por título ou valor'), { target: { value } });
  // Lia does have a request with this title, but it's in the other tab, so nothing may be found
  // here.
  search('estojo');
  await screen.findByText('Nenhum resultado encontrado');
  search('340,00');
  await press('Padaria Aurora Ltda');
  expect(screen.queryByText('Bento Siqueira Lima')).toBeNull();
  // The list finds the charge by R$ 340,00, but the draft holds 32,000 cents, which is R$ 320,00:
  // the amount comes from the charge's code, not from the list.
  expect(await payment()).toMatchObject({ amount: 32_000, comeFrom: 'RECEIVED_REQUESTS' });
});

it("shows a dependant's new request, even if there was none when the customer opened the list", async () => {
  await start([
    { listaSolicitacaoPagador: [request()] },
    {
      listaSolicitacaoPagador: [
        request(),
        request({ codigoIdentificadorSolicitacao: 2, nomeSolicitante: 'LIA', indicadorSolicitacaoDependente: 'S' }),
      ],
    },
  ]);
  show(PixReceivedRequests);
  await press('OK'); // the welcome
  await screen.findByText('Ana de Souza');
  // Makes the open list load again, which takes the second scripted page.
  bankChanged();
  await screen.findByText('Lia');
});

it("loads up to four more pages by itself if they only contain the customer's own and expired requests", async () => {
  const yesterday = DateUtil.format(DateUtil.addDays(new Date(), -1), 'YYYY-MM-DD');
  const { asked } = await start([
    { indicadorContinuidadePesquisa: 'S', numeroUltimaSolicitacaoPagador: 7 },
    { numeroUltimaSolicitacaoPagador: 8, listaSolicitacaoPagador: [request({ codigoClienteSolicitante: 700100101 })] },
    { numeroUltimaSolicitacaoPagador: 9, listaSolicitacaoPagador: [request({ dataFimVigenciaSolicitacao: yesterday })] },
    { numeroUltimaSolicitacaoPagador: 10 },
    { numeroUltimaSolicitacaoPagador: 11 },
  ]);
  show(PixReceivedRequests);
  await screen.findByText(NONE);
  // The first request starts at 0, the others continue from the number in the previous answer.
  // Later pages leave out the continuation flag, which counts as "goes on". The fifth answer
  // offers 11, but loading stops after four extra pages.
  expect(asked).toEqual([0, 7, 8, 9, 10]);
});

it("doesn't show a failure as an empty list, and says if a request has no code", async () => {
  const { bank, customer } = await start([{ listaSolicitacaoPagador: [request()] }]);
  const gateway = standBefore(bank);
  gateway.at(getRequestsReceived, answering(500));
  const { navigate } = show(PixReceivedRequests);
  await screen.findByText('Não foi possível carregar');
  expect(screen.queryByText(NONE)).toBeNull();
  // Without a handler, the operation is answered by the bank again. The scripted page is still
  // unused, because the failure never reached it.
  gateway.at(getRequestsReceived);
  await press('OK'); // the welcome
  await press('Tentar de novo');
  gateway.at(getTransactionRequestDetailsV3, answering(200, { consultarSolicitacaoPixOutputV3: {} }));
  await press('Ana de Souza');
  await waitFor(() => expect(customer.saw).toContain('Não foi possível detalhar a cobrança, tente novamente mais tarde'));
  expect(navigate).not.toHaveBeenCalled();
  // The only request isn't from a dependant, so there is nothing to separate into tabs.
  expect(screen.queryByRole('tab')).toBeNull();
});

it('welcomes customers until they turn it off, and never in the insurance bundle', async () => {
  const { logIn } = await start();
  // Makes one visit. With a button, the welcome has to appear and is closed with it; without one,
  // the result tells whether it is there once the list is. Unmounting makes the next call a new
  // visit.
  async function isGreeted(button?: string) {
    const { unmount } = show(PixReceivedRequests);
    await screen.findByText('Cobranças Kov');
    const sheet = button ? await screen.findByText('Boas-vindas') : screen.queryByText('Boas-vindas');
    if (button) await press(button);
    await waitFor(() => expect(screen.queryByText('Boas-vindas')).toBeNull());
    unmount();
    return sheet !== null;
  }
  // The visits run one after the other: "OK" keeps the welcome for the second, which turns it off
  // for the third. Bento still sees it afterwards, so the choice belongs to the customer.
  expect([await isGreeted('OK'), await isGreeted('NÃO MOSTRAR MAIS'), await isGreeted()]).toEqual([true, true, false]);
  await logIn('bento');
  expect(await isGreeted('OK')).toBe(true);
  beginIn(BUNDLES.SEGUROS);
  expect(await isGreeted()).toBe(false);
});

it("finds the request from a link on a later page, and it can't be paid after being declined", async () => {
  const { bank } = await start();
  const { marina, bento } = bank.customers;
  const charge = ofLia(bank);
  const payee = asPerson(bank, bento.accounts[0]);
  // The sandbox lists the newest charges first, two per page. With 45 newer ones, Lia's request
  // can't come before page 23, far beyond what the list loads by itself.
  for (let amount = 1; amount <= 45; amount++) issue(bank, { payee, amount, debtor: { document: marina.mainHolder.document } });
  const { payment, goBack } = show(PixRequestMoneyDetailsReceivement, codeOf(charge));
  await press('Pagar pedido');
  expect(await payment()).toMatchObject({ amount: 3_290, comeFrom: 'REQUEST_MONEY_DEPENDENT', code: { canChangeAmount: true } });

  await press('Recusar');
  const confirm = await screen.findByText('Recusar pedido');
  // The first press only asks for confirmation. Until then, the charge has to stay active.
  expect(stateOf(bank, charge)).toBe('ATIVA');
  fireEvent.click(confirm);
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  // The bank itself has to refuse the code, so that it can't be paid by copying it into another
  // screen either.
  await expect(decodeQrcode(codeOf(charge), 'COPY_PASTE')).rejects.toThrow(/foi recusado/);
  expect(noted(bank).at(-1)).toMatchObject({ to: bank.customers.lia.accounts[0], titulo: 'Marina recusou seu pedido' });
});

it("finds a dependant's request even if another one has no code", async () => {
  const byDependent = (codigoIdentificadorSolicitacao: number) =>
    request({ codigoIdentificadorSolicitacao, indicadorSolicitacaoDependente: 'S' });
  const { bank } = await start([{ listaSolicitacaoPagador: [1, 2].map(byDependent) }]);
  // The first request has no code, which must not end the search before the second one is
  // compared.
  const replies = [
    answering(200, { consultarSolicitacaoPixOutputV3: {} }),
    answering(200, { consultarSolicitacaoPixOutputV3: { qrcode: 'code' } }),
  ];
  // After both replies have been used, further calls go through to the bank.
  standBefore(bank).at(getTransactionRequestDetailsV3, (pass) => (replies.shift() ?? pass)(pass));
  show(PixRequestMoneyDetailsReceivement, 'code');
  await screen.findByText('Ana de Souza pediu dinheiro');
});

it("never shows a stranger's charge as a dependant's request, whatever its link and code contain", async () => {
  const { bank } = await start();
  const { debtor, conciliation } = ofLia(bank);
  // Debtor and conciliation are copied from Lia's charge, but the payee is Bento. The bank marks
  // dependants' requests by the payee's guardians, so this one isn't marked.
  const forged = issue(bank, { payee: asPerson(bank, bank.customers.bento.accounts[0]), amount: 500, debtor, conciliation });
  const { payment } = show(PixRequestMoneyDetailsReceivement, codeOf(forged));
  await press('Abrir como um Pix comum');
  expect(screen.queryByText(/pediu dinheiro/)).toBeNull();
  expect(await payment()).toMatchObject({ amount: 500, comeFrom: undefined });
});

// The next payment only starts at the list if the last one came from there or from a dependant's
// request, and the customer has the pilot. If either is missing, it starts at the code reader.
it.each([
  ['RECEIVED_REQUESTS', ['PIX_COBRANCAS_RECEBIDAS'], 'PixReceivedRequests'],
  ['REQUEST_MONEY_DEPENDENT', ['PIX_COBRANCAS_RECEBIDAS'], 'PixReceivedRequests'],
  ['RECEIVED_REQUESTS', [], 'PixReadQRCode'],
  [undefined, ['PIX_COBRANCAS_RECEBIDAS'], 'PixReadQRCode'],
])('after a payment from %s with the pilots %j, the next one starts at %s', async (comeFrom, pilots, name) => {
  const { bank, logIn } = startSandbox();
  bank.customers.marina.pilots = pilots;
  await logIn('marina');
  const navigation = stack();
  const paid = newPayment({ name: 'Ana', person: 1 }, 'READ_QRCODE', '15/03/2031', { comeFrom, safeMode: true });
  payAgain(paid, navigation as unknown as Navigation);
  // The start page of Pix lies below the new screen, and `safeMode` is carried over from the
  // finished payment.
  expect(navigation.dispatch.mock.lastCall?.[0].payload.routes).toMatchObject([
    { name: 'PixInitial' },
    { name, params: { safeMode: true } },
  ]);
});
