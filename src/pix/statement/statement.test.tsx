import { configure, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { beforeEach, expect, it } from 'vitest';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { press } from '@/journeys/flow/testing';
import { settle } from '@/journeys/order/settle';
import { bankDay } from '@/journeys/source/bankDay';
import { answering, hurry, pretendKit, rewritten, standBefore, without } from '@/journeys/testing';
import { type Customer, openAccount, startSandbox } from '@/sandbox';
import { cancelPixPayment } from '../cancellation/operations';
import PixPaymentSummary from '../payment/confirm/PixPaymentSummary';
import { newPayment } from '../payment/draft';
import { pixOrder } from '../payment/pay';
import { fetchClientName } from '../payment/payee/operations';
import { payByKey } from '../payment/testing';
import PixPaymentValue from '../payment/value/PixPaymentValue';
import { prepare } from '../payment/value/prepare';
import { beginIn } from '../shared/testing';
import { consultTransaction } from './detail/consultTransaction';
import { factsOf, getHeaderTitle } from './detail/detailView';
import { consultRefunds, consultStatementEntry } from './detail/operations';
import PixTransactionDetails from './detail/PixTransactionDetails';
import { PixStatementStore } from './entries';
import { consultTransactionMed } from './med/operations';
import PixAnalysisDetails from './med/PixAnalysisDetails';
import { openDetail } from './openDetail';
import { getTransactions, getTransactionsByPeriod, type PixStatementEntry } from './operations';
import PixRefund from './refund/PixRefund';
import PixRefundConfirmation from './refund/PixRefundConfirmation';
import { maximumOf, type RefundParams, verifyValidRefund } from './refund/refund';
import { hasBeenPaid } from './status';

beforeEach(hurry);
// The clock runs faster here, so this is only a few real seconds.
configure({ asyncUtilTimeout: 1_000_000 });

const screens: Record<string, ComponentType<any>> = {
  PixTransactionPaymentDetails: PixTransactionDetails,
  PixTransactionReceivementDetails: PixTransactionDetails,
  PixTransactionAnalysisDetails: PixAnalysisDetails,
  PixMedHistory: PixAnalysisDetails,
  PixRefund,
  PixPaymentValue,
  PixPaymentSummary,
  PixRefundConfirmation,
};

type Route = { name: string; params?: object };

/** A simple stack that starts with the details of an entry. */
function Stack({ entry }: { entry: PixStatementEntry }) {
  const [routes, setRoutes] = useState(() => {
    const first: Route[] = [];
    openDetail(entry, { navigate: (name: string, params: object) => first.push({ name, params }) } as unknown as Navigation);
    return first;
  });
  const [navigation] = useState(() => {
    const push = (to: Route | string, params?: object) =>
      setRoutes((below) => [...below, typeof to === 'string' ? { name: to, params } : to]);
    const goBack = () => setRoutes((all) => all.slice(0, -1));
    const dispatch = (action: any) => setRoutes(action.payload.routes);
    return { navigate: push, push, goBack, dispatch, addListener: () => () => {}, getState: () => ({ routes: [] }) };
  });
  const route = routes[routes.length - 1];
  const Screen = screens[route.name];
  return <Screen key={`${routes.length} ${route.name}`} navigation={navigation} route={route} />;
}

/** The sample payments are at most four months old. */
async function wholeStatement() {
  const entries: PixStatementEntry[] = [];
  let month: string | undefined;
  for (let count = 0; count < 4; count += 1) {
    const page = await PixStatementStore.loadPage({ firstDateToSearch: bankDay() }, month);
    entries.push(...page.records);
    month = page.next;
  }
  return entries;
}

async function entryOf(valor: number, natureza: string) {
  return (await wholeStatement()).find((each) => each.valor === valor && each.natureza === natureza) as PixStatementEntry;
}

async function start(who: 'marina' | 'aurora' | 'lia', ...pilots: string[]) {
  forgetAnswers(); // the previous test's clock was ahead, so its answers would still count as fresh
  const sandbox = { ...startSandbox(), customer: pretendKit() };
  sandbox.bank.customers[who].pilots.push(...pilots);
  await sandbox.logIn(who);
  return sandbox;
}

/** From the next login on. */
function useOtherAccount(owner: Customer) {
  openAccount({ owner, branch: '1234-5', number: '90001-1' });
  owner.accounts.reverse();
}

async function show(valor: number, natureza: string) {
  const entry = await entryOf(valor, natureza);
  render(
    <>
      <Stack entry={entry} />
      <OverlayHost />
    </>,
  );
}

const fill = async (label: string, value: string) => fireEvent.change(await screen.findByLabelText(label), { target: { value } });

it('refunds part of the change, and the statement of each account agrees with it to the cent', async () => {
  const { bank, logIn } = await start('aurora');
  const accounts = [bank.customers.aurora.accounts[0], bank.customers.marina.accounts[0]];
  const before = accounts.map(({ balance }) => balance);
  await show(73.5, 'C');
  await press('Devolver');
  await press('Devolver valor do troco');
  await fill('Valor da devolução', '50,01');
  await press('Continuar');
  await screen.findByText('O valor digitado é maior que o permitido para a transação');
  await fill('Valor da devolução', '30,05');
  await press('Continuar');
  await fill('Senha de 6 dígitos', '112233');
  await press(/^Devolver R\$/);
  await screen.findByText('Pix devolvido');
  await press('Dados do pagamento original');
  await screen.findByText('R$ 73,50');
  expect(accounts.map(({ balance }, at) => balance - before[at])).toEqual([-3005, 3005]);

  const { detail, refunds } = await consultTransaction(await entryOf(73.5, 'C'), 'receivement');
  expect([detail.valorMaximoDevolver, detail.valorMaximoDevolverRetirada, refunds?.length]).toEqual([23.5, 19.95, 1]);
  const changeAccount = () => useOtherAccount(bank.customers.marina);
  for (const [who, prepare] of [['aurora'], ['marina'], ['marina', changeAccount]] as const) {
    prepare?.();
    const [{ entries }] = (await logIn(who)).accounts;
    const listed = (await wholeStatement()).filter(({ codigoEstadoPagamento }) => hasBeenPaid(codigoEstadoPagamento));
    const moved = entries.filter(({ reference }) => /^[DE]9/.test(reference ?? ''));
    expect(
      listed.map(({ codigo, natureza, valor }) => `${codigo} ${natureza === 'D' ? '-' : ''}${Money.cents(valor)}`).sort(),
    ).toEqual(moved.map(({ reference, amount }) => `${reference} ${amount}`).sort());
  }
});

it('offers to refund a Pix only in the account that has received it', async () => {
  const { bank, logIn } = await start('aurora');
  const entry = await entryOf(73.5, 'C');
  const offered = async () => (await consultTransaction(entry, 'receivement')).detail.valorMaximoDevolver;
  expect(await offered()).toBe(23.5);
  useOtherAccount(bank.customers.aurora);
  await logIn('aurora');
  expect(await offered()).toBe(0);
});

it("shows a Pix even if the bank doesn't tell its refunds, and says so", async () => {
  const { bank } = await start('aurora');
  const gateway = standBefore(bank);
  gateway.at(consultStatementEntry, without('codigoEstadoPagamento'));
  gateway.at(consultRefunds, answering(422, { error: 'Consulta suspensa' }));
  await show(73.5, 'C');
  await screen.findByText('Devolver');
  screen.getByText(/^Não foi possível consultar as devoluções/);
});

it('offers to refund a withdrawal, whatever code the bank has for it', async () => {
  const { bank } = await start('aurora');
  const recoded = rewritten((name, value) => (name === 'codigoTipoFinalidadeTransacao' ? '7' : value));
  standBefore(bank).at(consultStatementEntry, recoded);
  await show(100, 'C');
  await press('Devolver');
  await screen.findByText('Saque');
});

it('never refunds more than was received, even if two refunds were prepared at the same time', async () => {
  await start('marina');
  const { codigo: refundOf } = await entryOf(150, 'C');
  const source = { kind: 'saldoDisponivel', name: 'Conta corrente' } as const;
  const draft = newPayment({ name: 'Paulo', person: 1 }, 'REFUND', bankDay(), {
    amount: Money.cents(100),
    refundOf,
    source,
  });
  const endings = [];
  for (const ready of [await prepare(draft), await prepare(draft)]) {
    const refund = pixOrder(ready);
    endings.push((await settle({ ...refund, send: (prepared) => refund.send('11223344', prepared) })).kind);
  }
  expect(endings).toEqual(['done', 'refused']);
});

it.each<[string, Partial<RefundParams>, number, string?]>([
  ['', {}, 1000],
  ['', {}, 1001, 'maior que o permitido'],
  ['', { type: 'REFUND_BUY' }, 1001, 'maior que o permitido'],
  ['', { type: 'REFUND_WITHDRAWAL' }, 5000],
  [BASE_BUNDLE, { type: 'REFUND_WITHDRAWAL' }, 5000, 'maior que o permitido'],
  ['', { valorMaximoDevolucao: undefined }, 1, 'maior que o permitido'],
  ['', {}, -1, 'maior que R$ 0,00'],
  ['', {}, Number.NaN, 'maior que R$ 0,00'],
])('in "%s" a refund with %j of %d cents: %s', async (host, params, amount, problem) => {
  await start('marina');
  beginIn(host);
  const maximum = maximumOf({
    transaction: { natureza: 'C' },
    valorMaximoDevolucao: 10,
    valorMaximoDevolverRetirada: 50,
    ...params,
  });
  expect(verifyValidRefund(Money.fromCents(amount), Money.fromCents(maximum))).toEqual(
    problem && expect.stringContaining(problem),
  );
});

it("asks the bank who gets the refund of a Pix without a payer's name, and also refunds without one", async () => {
  const gateway = standBefore((await start('marina')).bank);
  const params: RefundParams = { transaction: { natureza: 'C' }, cpfCnpjRecebedor: 30448291789 };
  const open = () => render(<PixRefund navigation={{} as Navigation} route={{ name: 'PixRefund', params }} />);
  gateway.at(fetchClientName, answering(503));
  const refund = open();
  await screen.findByText('Continuar');
  gateway.at(fetchClientName, answering(200, {}));
  await press('Tentar de novo');
  await screen.findByText('CPF •••.482.917-••');

  refund.unmount();
  forgetAnswers();
  gateway.at(fetchClientName);
  open();
  await screen.findByText('Paulo Menezes');
});

it('only calls a Pix sent if the money has left', async () => {
  const { bank } = await start('aurora');
  const past = bank.customers.aurora.accounts[0].entries.length;
  await payByKey('paulo@exemplo.com.br', { amount: Money.cents(6000.01) });
  const { listaLancamentos = [] } = await getTransactions({ quantidade: 20 });
  expect(listaLancamentos[0]).toMatchObject({
    descricao: 'Pagamento por Pix',
    descricaoEstadoPagamento: 'Aguardando assinatura',
  });
  expect(bank.customers.aurora.accounts[0].entries).toHaveLength(past);
  const sent = listaLancamentos.filter(({ descricao }) => descricao === 'Pix enviado');
  expect(sent.filter(({ codigoEstadoPagamento }) => !hasBeenPaid(codigoEstadoPagamento))).toEqual([]);
});

it("doesn't offer to cancel a scheduled Pix that waits for a signature", async () => {
  await start('aurora');
  await payByKey('paulo@exemplo.com.br', { amount: Money.cents(6000.01), date: bankDay(1) });
  await show(6000.01, 'D');
  await screen.findByText('Pix pendente de assinatura');
  expect(screen.queryByText(/^CANCELAR/)).toBeNull();
});

it('cancels a scheduled Pix, or keeps the button if the bank refuses', async () => {
  const { bank, customer } = await start('marina');
  await show(180, 'D');
  await screen.findByText('Pix Agendado');
  const recover = bank.misbehave(cancelPixPayment, 'fail');
  await press('CANCELAR AGENDAMENTO');
  await press('CONFIRMAR');
  await waitFor(() => expect(customer.saw.join()).toContain('Ainda não sabemos'));
  await waitFor(() => expect(screen.queryByText('CONFIRMAR')).toBeNull());
  recover();
  await press('CANCELAR AGENDAMENTO');
  await press('CONFIRMAR');
  await screen.findByText('Pagamento cancelado pelo cliente.');
  for (const text of ['Pix pagamento', 'Agendado para', 'Transferir da']) screen.getByText(text);
  expect(screen.queryByText('CANCELAR AGENDAMENTO')).toBeNull();
  bank.clock.advance(10);
  expect(bank.customers.marina.accounts[0].entries.filter(({ amount }) => amount === -18_000)).toEqual([]);
});

it.each([
  ['', 'Pagamento cancelado pelo cliente.', 0],
  [BUNDLES.SEGUROS, 'Pix cancelado', 1],
  [BASE_BUNDLE, 'Pix cancelado', 1],
])('in "%s" finds out that a cancellation was successful although its response was lost', async (host, status, headings) => {
  const { bank } = await start('marina');
  beginIn(host);
  await show(740, 'D');
  bank.misbehave(cancelPixPayment, 'lost after acting');
  await press('CANCELAR PAGAMENTO');
  await press('CONFIRMAR');
  await screen.findByText(status);
  expect(screen.queryAllByText(/^status$/i)).toHaveLength(headings);
  expect(screen.queryByText('CANCELAR PAGAMENTO')).toBeNull();
  await waitFor(() => expect(screen.queryByText('CONFIRMAR')).toBeNull());
});

it('leads from a refund to the original Pix and back', async () => {
  await start('marina');
  await show(25, 'C');
  await press('Ver Pix original');
  await screen.findByText('Bolo de aniversário');
  fireEvent.click(screen.getAllByText('R$ 25,00').at(-1) as HTMLElement);
  await screen.findByText('Devolução recebida');
  await press('Ver Pix original');
  await screen.findByText('Bolo de aniversário');
});

it('repeats a Pix to a typed account with its amount', async () => {
  await start('marina');
  await show(120, 'D');
  await screen.findByText(/CPF •••/);
  await press('Repetir este Pix');
  await press('Continuar');
  await screen.findByText(/^Enviar R\$.120,00/);
  screen.getByText(/40551-0/);
});

it("doesn't offer to repeat a Pix to an account at an unknown bank", async () => {
  const { bank } = await start('marina');
  standBefore(bank).at(consultStatementEntry, without('codigoIspbRecebedor'));
  await show(120, 'D');
  await screen.findByText('Abrir comprovante');
  expect(screen.queryByText('Repetir este Pix')).toBeNull();
});

it("doesn't show a Pix until its dispute has been loaded, and offers to try again", async () => {
  const { bank } = await start('marina');
  const recover = bank.misbehave(consultTransactionMed, 'fail');
  await show(420, 'C');
  await screen.findByText('Não foi possível carregar');
  recover();
  await press('Tentar de novo');
  await screen.findByText('Pix contestado.');
  expect(screen.queryByText('Devolver')).toBeNull();
  await press('Detalhes da análise');
  await screen.findByText('Valor bloqueado');
});

it('shows the history of a dispute to customers in its pilot', async () => {
  await start('aurora', 'PIX_DETALHES_TRANSACOES');
  await show(134, 'C');
  await screen.findByText('Valor bloqueado');
  await press('Detalhes da análise');
  await screen.findByText('Histórico da contestação');
  screen.getByText('R$ 80,00');
});

it('tells how a refused dispute went on', async () => {
  await start('marina');
  await show(137.8, 'D');
  await screen.findByText(/e não foi devolvido após análise/);
  await press('Detalhes da análise');
  await screen.findByText('A devolução foi recusada');
  screen.getByText('Em análise');
});

it("names a young customer's account as the payment itself did", async () => {
  await start('lia');
  await payByKey('paulo@exemplo.com.br', { amount: Money.cents(12.34) });
  await show(12.34, 'D');
  await screen.findByText('conta corrente');
});

it.each([
  [1, undefined, 'conta corrente'],
  [2, undefined, 'conta poupança'],
  [7, '51', 'conta poupança var. 51'],
  [7, undefined, 'conta corrente'],
])('an account of kind %s with variation %s is called %s', async (codigoTipoContaPagador, numeroPoupancaPagador, name) => {
  await start('marina');
  const transaction = await consultTransaction(await entryOf(165, 'D'), 'payment');
  const detail = { ...transaction.detail, codigoTipoContaPagador, numeroPoupancaPagador };
  expect(factsOf({ ...transaction, detail }).map(({ value }) => value)).toContain(name);
});

it.each([
  ['', 'Pix pagamento', true, ['Valor', 'Devolvido', 'Pago com a', 'Data do pagamento', 'Horário', 'Nome da cobrança']],
  [BUNDLES.SEGUROS, 'Pix pago', true, ['Valor', 'Devolvido', 'Pago com a', 'Data do pagamento', 'Horário']],
  [BASE_BUNDLE, 'Pix pago', false, ['Valor', 'Devolvido', 'Pago com a', 'Data do pagamento']],
])('shows a paid charge in "%s"', async (host, title, asksForContest, labels) => {
  await start('marina');
  beginIn(host);
  const transaction = await consultTransaction(await entryOf(165, 'D'), 'payment');
  expect(getHeaderTitle('payment', transaction.detail)).toBe(title);
  expect(factsOf(transaction).map(({ label }) => label)).toEqual(labels);
  expect(transaction.consultMed !== undefined).toBe(asksForContest);
});

it('goes back month by month from the given day, even if the bank refuses to list one, and not at all without a day', async () => {
  const { bank } = await start('marina');
  KovUser.serverDate = null;
  const from = (month?: string) => PixStatementStore.loadPage({ firstDateToSearch: '2024-01-15-10.00.00.000' }, month);
  const january = () => from();
  expect(await january()).toEqual({ records: [], next: '2023-12' });
  const gateway = standBefore(bank);
  gateway.at(getTransactionsByPeriod.pilot, answering(404, { error: 'Não há lançamentos neste mês' }));
  const refusal = expect.objectContaining({ message: 'Não há lançamentos neste mês' });
  expect(await january()).toEqual({ records: [], next: '2023-12', refusal });
  gateway.at(getTransactionsByPeriod.pilot, answering(503));
  await expect(january()).rejects.toThrow();
  await expect(PixStatementStore.loadPage({}, undefined)).rejects.toThrow('Não há lançamentos disponíveis para consulta.');
});
