/*
 * Checks the calculation and reading rules of the pension area on plain values, without screens or
 * requests. Most cases fix what happens at an edge: a missing amount, a leftover cent, an unknown
 * fee or a list in the wrong order. Amounts with decimals go in as reais, while the expected whole
 * numbers are cents.
 */
import { expect, test } from 'vitest';
import { GENERAL_ERROR_MESSAGE } from '@/core/errors';
import { Money } from '@/core/text';
import { offeredCents } from './contribution/offer';
import { averagesOf, distributionOf, figuresOf, partsOf } from './distribution/distribution';
import { joinLink } from './funds/documents';
import { reregistrationOf } from './life-proof/flow';
import { BLANK } from './life-proof/operations';
import { checkAnswer, checkCount } from './shared/answers';
import type { Plan } from './shared/operations';
import { slicesOf, worthOf } from './shared/plan';
import { parseServerErrorText } from './shared/texts';
import { monthsOf } from './statement/operations';
import { totalsOf } from './withdrawal/flow';

test('an error list only counts as a refusal for operations that use it that way', () => {
  // The count says 0 errors, but the list has one. `checkAnswer` goes by the list and throws its
  // text without the prefix, while `checkCount` goes by the count and accepts the answer.
  const answer = { quantidadeErro: 0, listaErro: [{ textoDescricaoErro: 'Provedor retornou erro: Aviso' }] };
  expect(() => checkAnswer(answer)).toThrow(/^Aviso$/);
  expect(() => checkCount(answer)).not.toThrow();
  // A count without any text is still a refusal, and gets the general message.
  expect(() => checkAnswer({ quantidadeOcorrenciasErros: 1 })).toThrow(GENERAL_ERROR_MESSAGE);
});

// The first case joins the error and the advice into two sentences and drops the exception's name.
// The second strips both prefixes but keeps the colon in "20:00", so cutting at the last colon
// would break it.
test.each([
  ['{"error":"KoviibException: Plano fechado","providencia":"Ligue."}', 'Plano fechado. Ligue.'],
  ['ERROR: Provedor retornou erro: Volte às 20:00', 'Volte às 20:00'],
])('%s is shown as %s', (sent, text) => expect(parseServerErrorText(sent)).toBe(text));

test("funds without amounts don't make a plan worthless, but empty ones do", () => {
  // The plan's total of 12.5 is the fallback. With no amount in the fund it counts, giving 1250
  // cents, whereas an explicit 0 is a known balance and wins.
  const worthWith = (fund: object) => worthOf({ total: 12.5 } as Plan, slicesOf([{ id: 1, nome: 'A', ...fund }]));
  expect([worthWith({}), worthWith({ lancamentosParticipante: 0 })]).toEqual([1250, 0]);
});

test('a balance adds up both payers, parses texts, and ignores the id 0', () => {
  // The text '10.5' becomes 1050 cents. For fund 2, 0.1 + 0.2 isn't exactly 0.3 in floating point,
  // so the sum has to come out as a whole 30 cents.
  const slices = slicesOf([
    { id: 0, nome: 'Total', lancamentosParticipante: 9 },
    { id: 1, nome: 'A', lancamentosParticipante: '10.5' },
    { id: 2, nome: 'B', lancamentosParticipante: 0.1, lancamentosEmpresa: 0.2 },
  ]);
  expect(slices.map(({ value }) => value)).toEqual([1050, 30]);
});

test('dividing an amount loses neither a per cent nor a cent', () => {
  const funds = [1, 2, 3].map((id) => ({ id, textoNomeInvestimento: '', numeroTarifa: id }));
  // Whole percentages of 33, 33 and 33 would leave one point over. It goes to the first fund,
  // which has the largest remainder, so the wallet becomes 34, 33 and 33.
  const thirds = distributionOf([
    [1, 33.4],
    [2, 33.3],
    [3, 33.3],
  ]);
  // Of 5001 cents, 34 per cent is 1700.34 and 33 per cent is 1650.33. Rounded down they add up to
  // 5000, and the cent left over makes the first part 1701.
  expect(partsOf(Money.cents(50.01), funds, thirds)).toEqual([1701, 1650, 1650]);
  // The 1.5 is the plain mean of the fees 1 and 2 of the funds in use. Weighted by 90 and 10 it
  // would be 1.1. An empty wallet gives 0 instead of a division by zero.
  expect([averagesOf(funds, { 1: 90, 2: 10 }).taf, averagesOf(funds, {}).taf]).toEqual([1.5, 0]);
});

test("a fund's unknown fee doesn't count as free, unless nothing is in the fund", () => {
  // The index serves as the id, so fund 0 has a fee of 2 and the fee of fund 1 is unknown. At 0
  // per cent the unknown fee has no effect, but at 50 it makes the whole figure NaN, which
  // `toEqual` treats as equal to NaN.
  const funds = [2, undefined].map((numeroTarifa, id) => ({ id, textoNomeInvestimento: '', numeroTarifa }));
  expect(
    [
      { 0: 100, 1: 0 },
      { 0: 50, 1: 50 },
    ].map((wallet) => figuresOf(funds, wallet).valorTarifa),
  ).toEqual([2, Number.NaN]);
});

// The withdrawal is 100 in each case. One band shows its own amount, even at 99.99. Bands of 60
// and 40 add up to the withdrawal, so their sum is shown. Two bands of 100 are alternatives, and a
// total of 200 would be wrong, so there is none.
test.each([
  ['the only tax rate, even if the balance has changed by a cent', [99.99], 'R$ 99,99'],
  ['rates that share the withdrawal', [60, 40], 'R$ 100,00'],
  ['rates to choose from', [100, 100], undefined],
])('the totals of a withdrawal: %s', (_, amounts, total) => {
  const bands = amounts.map((valorBruto) => ({ textoNome: '', valorBruto, valorImposto: 1, valorLiquido: valorBruto - 1 }));
  expect(totalsOf(bands, Money.cents(100))[0]?.value).toBe(total);
});

test('transactions are grouped by month, latest first', () => {
  // Three ways of writing a date must be understood. The two days in December fall into one group,
  // which comes before January although January was sent first.
  const months = monthsOf(['01/01/2026', '2026-12-20', '03.12.2026'].map((data) => ({ data, descricao: '', valor: 1 })));
  expect(months.map(({ nameMonth, items }) => [nameMonth, items.length])).toEqual([
    ['DEZEMBRO', 2],
    ['JANEIRO', 1],
  ]);
});

// Cents are cut off, not rounded: 1500.75 gives 150,000 cents and not 150,100. A missing offer
// counts as 0.
test('the amount of an offer has no cents, and may be missing', () =>
  expect(['1.500,75', 1500.75, undefined].map((valor) => offeredCents(valor))).toEqual([150_000, 150_000, 0]));

test('a link starts with its prefix, wherever that was sent', () => {
  // The prefix is sent last on purpose, as joining in the order sent would put it behind the file
  // name.
  const pieces = ['a.pdf', 'https://x.test/'].map((textoUniversalResourceLocator) => ({ textoUniversalResourceLocator }));
  expect(joinLink(pieces)).toBe('https://x.test/a.pdf');
});

test('a life proof contains the whole data, and what the customer has changed', () => {
  const contract = {
    nomeContratante: 'Instituto',
    codigoContratante: 3,
    numeroContratoRecadastramento: 8,
    numeroIdentificadorServidor: 5,
    numeroSequencialRecadastramentoServidor: 1,
  };
  // Both versions share the mother's name and differ in the e-mail address, so that address is
  // what has to appear among the changes. The contract's `codigoContratante` is expected under
  // another name, `numeroContratante`.
  const currentContract = { ...BLANK, nomeMae: 'Ana' };
  const reRegistrationData = { ...currentContract, textoEnderecoEmail: 'a@b.test' };
  expect(reregistrationOf({ contract, currentContract, reRegistrationData, captures: {} })).toMatchObject({
    ...reRegistrationData,
    numeroContratante: 3,
    dadosAlterados: { textoEnderecoEmail: 'a@b.test' },
  });
});
