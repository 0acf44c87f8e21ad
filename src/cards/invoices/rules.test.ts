import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { writeMoment } from '../purchases/receipt';
import { buildMonthSections, splitMonths } from './history/months';
import { type Bill, cardNumberOf, formatDate, getPurchaseLineTexts, showPayButton, totalsOf } from './model';
import { hasPaymentIndicator, periodsOfAccount, selectedIndex } from './model/periods';
import { createSections } from './model/sections';
import { readReceiptIdentifiers, warningsOf } from './payment/draft';

const bill = (more: Partial<Bill> = {}): Bill => ({
  numeroContaCartao: 7,
  numeroSequencialFaturaContaCartao: 1,
  numeroSequencialTitularidadePortador: 1,
  nomeModalidade: 'Ouro VISA',
  codigoEstadoFatura: 'FECHADA',
  dataVencimentoFatura: '10/05/2026',
  valorSaldoFaturaContaCartao: 1000,
  valorPagamentoMinimoFatura: 200,
  ...more,
});

test.each([
  [{ valorPagamentoFatura: 300 }, 70_000, 0],
  [{ valorPagamentoFatura: 300, valorPagamentoMinimoFatura: 500 }, 70_000, 20_000],
  [{ valorSaldoFaturaContaCartao: -1234.56, valorPagamentoFatura: -100 }, 113_456, 10_000],
])('for %o, %i cents are unpaid, and %i of the minimum', (amounts, totalBalance, totalMinValue) => {
  expect(totalsOf(bill(amounts))).toEqual({ totalBalance, totalMinValue });
});

test("only an invoice that has started and isn't fully paid can be paid", () => {
  const states = ['ABERTA', 'FECHADA', 'VENCIDA', 'PGTO PARCIAL', 'FUTURA', 'PGTO EM PROC', 'PAGA', 'PGTO TOTAL'];
  expect(states.filter((codigoEstadoFatura) => showPayButton(bill({ codigoEstadoFatura }), bill()))).toEqual(states.slice(0, 4));
  expect(showPayButton(bill(), bill({ valorPagamentoFatura: 1000 }))).toBe(false);
});

test.each([
  [20_000, '10/05/2026', []],
  [19_999, '10/05/2026', ['belowMinimum']],
  [20_000, '01/06/2026', ['late']],
  [100, '12/05/2026', ['belowMinimum', 'late']],
  [100_001, '10/05/2026', ['aboveTotal']],
])('a payment of %i cents on %s causes the warnings %j', (amount, day, warnings) => {
  const summary = { ...bill(), indicadorDebitoContaCorrente: '0', valorSaldoAnteriorFatura: 0 };
  expect(warningsOf({ bill: bill(), summary, amount: Money.fromCents(amount), day })).toEqual(warnings);
});

test('an invoice is late from the day after its due date', () => {
  expect(formatDate('10.05.2026', new Date(2026, 4, 10, 23))).toBe('Vence dia 10/05');
  // The 10th is a Sunday.
  expect(formatDate('10.05.2026', new Date(2026, 4, 11))).toBe('Pague até 11/05');
  expect(formatDate('10.05.2026', new Date(2026, 4, 12))).toBe('Venceu em 10/05');
});

test("an account's periods are sorted, and open at the requested one, otherwise the first marked one, otherwise the last", () => {
  const period = (anoMes: string, selected: string, numeroContaCartao = 7) => ({
    anoMes,
    selected,
    faturas: [bill({ numeroContaCartao, dataVencimentoFatura: anoMes })],
  });
  const periods = periodsOfAccount(
    [period('202403', 'S'), period('202312', 'N'), period('202401', 'S', 8), period('202402', 'S')],
    7,
  );
  expect(periods.map(({ anoMes }) => anoMes)).toEqual(['202312', '202402', '202403']);
  expect([selectedIndex(periods, '202312'), selectedIndex(periods)]).toEqual([0, 1]);
  expect(selectedIndex(periods.map((each) => ({ ...each, isSelected: false })))).toBe(2);
});

test('if the month that the bank marks for all cards has nothing to pay for this one, its next unpaid invoice comes first', () => {
  const period = (anoMes: string, selected: string, codigoEstadoFatura: string) => ({
    ...{ anoMes, selected },
    faturas: [bill({ numeroContaCartao: 7, dataVencimentoFatura: anoMes, codigoEstadoFatura })],
  });
  const months = [period('202401', 'N', 'PAGA'), period('202402', 'S', 'PAGA'), period('202403', 'N', 'VENCIDA')];
  expect(selectedIndex(periodsOfAccount([...months, period('202404', 'N', 'ABERTA')], 7))).toBe(2);
});

test("the payment indicator of another account's invoice has no effect", () => {
  const marked = { invoiceDate: '10/05/2026', invoicePaymentIndicator: true };
  const lists = [undefined, [marked], [{ ...marked, numeroContaCartao: 8 }]];
  expect(lists.map((list) => hasPaymentIndicator(bill(), list))).toEqual([false, true, false]);
});

const noEntries = { lancamentosTitular: [], lancamentosAdicionais: [], autorizacoes: [], valorTotalPendente: 0, creditos: [] };

test('an authorisation becomes a purchase that is safe to put in a route', () => {
  const numeroPlastico = '8000000000014821';
  const autorizacoes = [
    {
      numeroPlastico,
      nomeEstabelecimento: 'Padaria',
      valorOriginalAutorizacao: 9.5,
      dataAutorizacao: '05.03.2026',
      horaAutorizacaoOriginal: 90703,
      codigoAprovacaoTransacao: '12',
    },
  ];
  const [{ title, data }, ...others] = createSections({ ...noEntries, autorizacoes }, bill());
  const { purchase } = data[0];
  const twin = { ...autorizacoes[0], numeroPlastico: '8000999999994821' };
  expect([title, others]).toEqual([undefined, []]);
  expect(purchase).toMatchObject({ dataDiaTransacao: 5, dataMesTransacao: 3, horaTransacao: '90703', codigoTipoTransacao: 1 });
  expect(JSON.stringify(purchase)).not.toContain(numeroPlastico);
  // Another card of the account ends in the same digits.
  createSections({ ...noEntries, autorizacoes: [twin] }, bill());
  expect(purchase && cardNumberOf(purchase)).toBe(numeroPlastico);
});

test('an entry that only has the approval code gets the rest from its date and its invoice', () => {
  const entry = {
    dataMovimentoContaCartao: '05/03/2026',
    textoMovimentoContaCartao: 'Bicicletaria',
    valorMovimentoContaCartao: 100,
    numeroParcelaMovimentoCompra: 1,
    quantidadeParcelaMovimentoCompra: 3,
    codigoAprovacaoTransacao: '12',
  };
  const [purchase] = createSections({ ...noEntries, lancamentosTitular: [entry] }, bill())[0].data.map((row) => row.purchase);
  expect(purchase).toMatchObject({ numeroContaCartao: 7, nomeModalidade: 'Ouro VISA', quantidadeParcelaTransacao: 3 });
  expect(purchase && [writeMoment(purchase), purchase.finalCartao]).toEqual(['05/03/2026', '']);
});

test.each([
  [{ codigoMoedaOriginal: 986, quantidadeParcelaTransacao: 3 }, 'em 3x', 'valor'],
  [{}, 'valor', ''],
  [{ codigoMoedaOriginal: 840, valorTransacaoMoedaOriginal: 20, quantidadeParcelaTransacao: 2 }, 'US$ 20,00', 'em 2x'],
  [{ codigoMoedaOriginal: 840, valorTransacaoMoedaOriginal: 0, valorTransacaoReal: 110 }, 'R$ 110,00', 'valor'],
])('the purchase %o reads "%s" and "%s"', (purchase, subtitle, description) => {
  expect(getPurchaseLineTexts(purchase, 'valor')).toEqual({ subtitle, description });
});

test('the history leaves out empty months and other accounts, and lists future invoices separately', () => {
  const month = (mes: number, more: Partial<Bill>) => ({
    mes,
    ano: 2026,
    faturasMes: [bill(more), bill({ numeroContaCartao: 8 })],
  });
  const months = [month(6, { codigoEstadoFatura: 'FUTURA' }), month(3, {}), month(2, { valorSaldoFaturaContaCartao: 0 })];
  const { past, futureInvoices } = splitMonths(months, 7);
  expect(buildMonthSections(past).map(({ title, value }) => [title, value])).toEqual([['Março de 2026', 100_000]]);
  expect(futureInvoices.map(({ mes }) => mes)).toEqual([6]);
});

test("a receipt's identifiers are found in its lines", () => {
  const read = (...lines: string[]) => readReceiptIdentifiers({ text: [undefined, ...lines.map((texto) => ({ texto }))] });
  expect(read('AGENCIA 12', '123  456', 'CLIENTE:  ANA  SÁ ', 'NR.AUTENTICACAO  9F')).toEqual({
    name: 'ANA SÁ',
    authNumber: '9F',
    protocolNumber: '123',
  });
  expect(read(' 123 456')).toEqual({ name: '', authNumber: '', protocolNumber: '' });
});
