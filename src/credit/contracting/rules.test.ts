/*
 * Pins down the rules by which the credit journeys turn the bank's data into choices, texts and
 * requests. Most tests call one pure function with a small hand-made line or draft and compare the
 * whole result, so the expected values double as worked examples. Objects are cast where only a
 * few of their fields matter to the function under test.
 */
import { describe, expect, test } from 'vitest';
import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import { financedGoods } from '../accessibility/goods';
import { groupOffers, nativeActionOf } from '../centre/offers';
import type { Offer } from '../centre/operations';
import type { CreditLine } from '../lines/line';
import { traitsOf } from '../lines/registry';
import { featuredTerms } from '../shared/figures';
import { lineTexts } from '../texts/lineTexts';
import {
  checkAmount,
  describeAnticipation,
  describeOffer,
  lineToRaise,
  openLines,
  sourceAmong,
  splitOffers,
} from './amount/offers';
import { inclusionOf, liberationRequest } from './back-end/classic';
import type { Inclusion } from './back-end/operations';
import type { Draft } from './draft';
import { coverageText, type InsurancePlan } from './insurance/plans';
import { getDuePeriod, initialDue } from './schedule/firstDue';
import { steps } from './steps';

/**
 * Fields passed in override the defaults, so a test names only what matters to it.
 */
const line = (more: Partial<CreditLine> = {}): CreditLine => ({ codigoLinhaCredito: 2997, nomeLinhaCredito: 'Linha', ...more });
const counting = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, more) => ({ quantidadeParcela: from + more }));

// At most five terms are featured, longest first. With terms up to 96 they are whole years, with
// terms up to 10 simply the longest ones. The first two cases differ only in order, so the order
// of the bank's list has no influence.
test.each([
  [counting(2, 96).reverse(), [96, 84, 72, 60, 48]],
  [counting(2, 96), [96, 84, 72, 60, 48]],
  [counting(2, 10), [10, 9, 8, 7, 6]],
  [counting(1, 1), [1]],
  [undefined, []],
])('the terms shown first, case %#', (terms, featured) => {
  expect(featuredTerms(terms).map(({ quantidadeParcela }) => quantidadeParcela)).toEqual(featured);
});

describe('the first due date', () => {
  const bounds = { dataMinimoPrimeiroParcela: '31.01.2027', dataMaximoPrimeiroParcela: '15.03.2027' };
  // The earliest date is 31 January. Day 5 therefore moves to February, and day 30 passes over
  // February, whose 28 days turn the 30th into 2 March, while dueDay stays 30. A due day of 0
  // gives no date. Type 2 ignores the line's day and takes the earliest date.
  test.each([
    [{ codigoTipoCarencia: 1, diaVencimento: 5 }, 10, { firstDue: '05/02/2027', dueDay: 5 }],
    [{ codigoTipoCarencia: 1, diaVencimento: 30 }, 5, { firstDue: '02/03/2027', dueDay: 30 }],
    [{ codigoTipoCarencia: 1, diaVencimento: 0 }, 5, { firstDue: undefined, dueDay: 28 }],
    [{ codigoTipoCarencia: 2, diaVencimento: 5 }, 5, { firstDue: '31/01/2027', dueDay: 31 }],
  ])('for %o on %i January', (grace, day, due) => {
    // The current day is passed in, so the result doesn't depend on when the test runs. Months
    // count from 0 here.
    expect(initialDue(line({ ...bounds, ...grace }), new Date(2027, 0, day))).toEqual(due);
  });

  test('stays within the limits in every month offered', () => {
    const days = getDuePeriod(line(bounds)).map((due) => DateUtil.format(due, 'DD/MM'));
    // January and February give their last day, and March stops at the upper limit.
    expect(days).toEqual(['31/01', '28/02', '15/03']);
  });
});

describe('the amount', () => {
  const small = line({ valorMinimoOperacao: 100, valorLimiteDisponivel: 500, percentualMinimoJuro: 3 });
  const large = line({
    codigoLinhaCredito: 2991,
    valorMinimoOperacao: 1000,
    valorLimiteDisponivel: 8000,
    percentualMinimoJuro: 2,
  });
  const refund = line({ codigoLinhaCredito: 2098, valorLimiteDisponivel: 9000, valorDevolucaoImpostoRenda: 700 });

  // The limits themselves are allowed. R$ 700,00 falls into the gap between small, which ends at
  // R$ 500,00, and large, which begins at R$ 1.000,00. The refund line could lend it, but
  // openLines leaves that line out of a journey that isn't about it.
  test.each([
    [9999, 'O valor mínimo é R$ 100,00.'],
    [10_000, undefined],
    [70_000, 'Nenhuma das suas linhas empresta este valor. Tente outro.'],
    [800_000, undefined],
    [800_001, 'Você pode pedir até R$ 8.000,00.'],
  ])('for %i cents', (amount, problem) => {
    expect(checkAmount(Money.fromCents(amount), openLines([small, large, refund], {}), {})).toBe(problem);
  });

  test('for a tax refund is at most the refund, and impossible without one', () => {
    // The line's own refund of R$ 700,00 is the cap until the customer enters another one, here R$
    // 900,00. The available limit isn't what counts: even at 0 the message still names the refund.
    expect(checkAmount(Money.cents(700.01), [refund], {})).toBe('Você pode pedir até R$ 700,00.');
    expect(checkAmount(Money.cents(700.01), [refund], { refund: Money.cents(900) })).toBeUndefined();
    expect(openLines([{ ...refund, valorDevolucaoImpostoRenda: undefined }], { onlyLine: 2098 })).toEqual([]);
    expect(checkAmount(Money.cents(700.01), [{ ...refund, valorLimiteDisponivel: 0 }], {})).toMatch(/até R\$.700,00/);
  });

  test('can only be raised if the customer can then borrow more', () => {
    const [little, much] = [100, 8000].map((valorLimiteRotativo) => ({
      ...small,
      indicadorTransferenciaAutomaticoAutorizado: 'S',
      valorLimiteRotativo,
    }));
    // On top of the R$ 500,00 of small, another R$ 100,00 stays below what large already lends,
    // but R$ 8.000,00 goes beyond it. Between two lines that can be raised, the greater gain wins,
    // not the first in the list.
    expect([little, much].map((each) => lineToRaise([each, large], {}))).toEqual([undefined, much]);
    expect(lineToRaise([little, much], {})).toBe(much);
  });

  test('is offered on the cheapest line first, and not on that line again', () => {
    // The copy of large is dropped because it stands for the same line, although it is a different
    // object.
    expect(splitOffers([small, large, { ...large }])).toEqual({ bestOffer: large, others: [small] });
    // A rate of 0 means that the bank hasn't told it, so it must not win as the cheapest.
    const untold = { ...small, codigoLinhaCredito: 2987, percentualMinimoJuro: 0 };
    expect(splitOffers([untold, large]).bestOffer).toBe(large);
  });

  test("can be lent on each of the customer's benefits, which have the same line", () => {
    const [retirement, pension] = [11, 22].map((numeroBeneficio) => ({ ...large, numeroConvenio: 1, numeroBeneficio }));
    const both = [retirement, pension];
    // The benefit number keeps the two apart despite their equal line code. At equal rates the
    // first one stays the best offer. The source is named only if there is more than one to tell
    // apart.
    expect(splitOffers(both)).toEqual({ bestOffer: retirement, others: [pension] });
    expect(both.map((each) => sourceAmong(both, each))).toEqual(['Benefício 11', 'Benefício 22']);
    expect(sourceAmong([pension], pension)).toBe('');
  });
});

test.each([
  [{ quantidadeMaximoParcela: 1 }, 'Até 1 mês\n'],
  [{ indicadorCashbackLinhaCredito: 'S' }, 'Até 12 meses\nTaxas a partir de 1,50% ao mês\n'],
  [
    { indicadorCashbackLinhaCredito: 'S', codigoLinhaCredito: 2097 },
    'Até 12 meses\nAntecipe até 10 ciclos do seu saque aniversário',
  ],
])('the card of an advance with %o', (more, text) => {
  expect(describeAnticipation(line({ quantidadeMaximoParcela: 12, percentualMinimoJuro: 1.5, ...more }))).toBe(text);
});

test("an offer says nothing about a rate that the bank hasn't told", () => {
  const offer = line({ quantidadeMaximoParcela: 12 });
  expect([undefined, 0, 2].map((percentualMinimoJuro) => describeOffer({ ...offer, percentualMinimoJuro }))).toEqual([
    'Até 12 meses',
    'Até 12 meses',
    'Até 12 meses\nA partir de 2,00% a.m.',
  ]);
});

test('a renewal only asks for an account if it pays money out', () => {
  // If the step were renamed or lost its condition, the optional calls would give undefined and
  // the comparison would fail.
  const asks = (received: Cents) =>
    steps
      .find(({ name }) => name === 'CreditDestinationAccount')
      ?.applies?.({
        line: line({ codigoLinhaCredito: 2976 }),
        received,
      } as Draft);
  expect([asks(0), asks(Money.fromCents(1))]).toEqual([false, true]);
});

test('an unknown line is treated according to its type and agreement', () => {
  // Each entry is spread over line code 1, so only the last one replaces it. The fields
  // codigoTipoDeCredito and codigoTipoCredito are distinct: the first entry has both and is a
  // renewal because of the former.
  const families = [
    { codigoTipoDeCredito: 2, codigoTipoCredito: 1 },
    { numeroConvenio: 7 },
    { codigoLinhaCredito: 3100, codigoTipoCredito: 2 },
  ];
  expect(families.map((each) => traitsOf({ codigoLinhaCredito: 1, ...each }).family)).toEqual([
    'renewal',
    'payroll',
    'thirteenth',
  ]);
});

test('the fixed fields of a contract take precedence over those added by a step', () => {
  const body = {
    codigoLinhaCredito: 2098,
    indicadorConfirmacaoOperacao: 'S',
    indicadorTaxaInformado: 'C',
  } as unknown as Inclusion;
  // Both indicators are overwritten with "N", and an absent number of instalments becomes 1.
  expect(inclusionOf(body)).toMatchObject({
    indicadorConfirmacaoOperacao: 'N',
    indicadorTaxaInformado: 'N',
    quantidadeParcela: 1,
  });
  // With true as second argument the rate indicator is kept, and so is a term of 0, which doesn't
  // count as absent.
  expect(inclusionOf({ ...body, quantidadeParcela: 0 }, true)).toMatchObject({
    indicadorTaxaInformado: 'C',
    quantidadeParcela: 0,
  });
});

test.each([
  [2881, 0],
  [2882, 1640],
])('the ways of paying out line %i are requested for the payer %i', (codigoLinhaCredito, numeroConvenio) => {
  const draft = { amount: Money.cents(1), line: line({ codigoLinhaCredito, numeroConvenio: 1640 }), dueDay: 5 } as Draft;
  expect(liberationRequest(draft)).toMatchObject({ codigoLinhaCredito, numeroConvenio, diaVencimento: '05', numeroCpf: 0 });
});

test('offers are grouped by type, without those with a federal margin "A", and each type has its own journey', () => {
  const offer = (codigoTipoOferta: number, more?: Partial<Offer>) => ({
    ...line(),
    codigoTipoOferta,
    nomeTipoOferta: '',
    ...more,
  });
  const origin = { codigoIdentificadorOrigemMargemConsignavel: 'A' };
  // Margin "A" alone doesn't exclude an offer: type 3 has it and stays, while type 9 also has
  // agreement 1078 and is dropped. The two offers of type 7 share a group although they aren't
  // adjacent.
  const groups = groupOffers([offer(7), offer(9, { numeroConvenio: 1078, ...origin }), offer(3, origin), offer(7)]);
  expect(groups.map(({ codigoTipo, lista }) => `${codigoTipo}: ${lista.length}`)).toEqual(['7: 2', '3: 1']);

  const lines = [
    { codigoTipoCredito: 2, numeroConvenio: 1640 },
    { codigoTipoCredito: 1, numeroConvenio: 0 },
    { codigoTipoCredito: 4 },
  ];
  // The index that map passes as second argument is ignored by line. Type 4 has no journey of its
  // own and gives undefined.
  expect(lines.map(line).map(nativeActionOf)).toEqual([
    'tela/RenoveSeuCredito/listarEmpregadores',
    'tela/CreditoNovo/listarSugestoes',
    undefined,
  ]);
});

test('in the texts of a line, only titles without text are left out, and an empty line starts a paragraph', () => {
  const about = {
    textoTituloSeguro: 'Seguro',
    textoTituloPagamento: 'Pagar',
    listaTextoPagamento: [{ linha: 'A' }, {}, { linha: 'B' }],
    listaTextoCancelamento: [{ linha: 'C' }],
  };
  // The insurance title has no text and disappears, whereas the cancellation text has no title and
  // gets a default one. The entry without "linha" becomes the blank line between A and B.
  expect(lineTexts(about)).toEqual([
    { subject: 'Pagamento', title: 'Pagar', text: 'A \n\nB ' },
    { subject: 'Cancelamento', title: 'Sobre o cancelamento', text: 'C ' },
  ]);
});

test.each([
  ['CCB', '+2 coberturas\n+1 vantagens'],
  ['BA', '+1 vantagens'],
  ['', ''],
])('an insurance with the items "%s"', (kinds, text) => {
  // Each letter becomes one item. "A" is neither coverage nor benefit and isn't counted, so "BA"
  // gives a single benefit.
  const coberturasEVantagens = [...kinds].map((tipoVantagem) => ({ tipoVantagem, titulo: '' }));
  expect(coverageText({ coberturaVantagem: { coberturasEVantagens } } as InsurancePlan)).toBe(text);
});

test('a proposal lists every item it finances', () => {
  const good = (codigoBemFinanciado: number, quantity: number) => ({
    codigoBemFinanciado,
    nomeBemFinanciado: '',
    quantity,
    price: Money.cents(10.5),
  });
  // Each unit becomes an entry with its own price in reais, not a total: quantity 2 gives two
  // entries of 10.5, and quantity 0 gives none.
  expect(financedGoods([good(1, 0), good(2, 2)])).toEqual(
    Array(2).fill({ codigoTipoBemFinanciado: 2, valorBemFinanciadoContrato: 10.5 }),
  );
});
