import { expect, test } from 'vitest';
import { checkList, getOverdueText, getSixtyDaysPeriod } from './bills/list';
import type { Bill } from './bills/operations';
import { inputConverter } from './membership/operations';
import { textsIn } from './obligations/list';
import { headline, type Outcome } from './payment/outcome';
import { problemOf, queryOf, type SearchForm, type SearchKind } from './search/form';
import { DdaTexts, NO_BILLS } from './shared/texts';

const form: SearchForm = {
  selectedSituation: { id: 3 },
  initialDate: '2026-05-10',
  finalDate: '2026-05-10',
  document: '123.456.789-09',
  documentType: '1',
  initialValue: '1.250,50',
  finalValue: '3.000,00',
};

test.each<[SearchKind, Partial<SearchForm>, keyof typeof DdaTexts | undefined]>([
  ['situation', {}, undefined],
  ['situation', { selectedSituation: undefined, initialDate: '', finalDate: '' }, 'SELECT_SITUATION_TEXT'],
  ['situation', { initialDate: '', finalDate: '' }, 'SELECT_INITIAL_DATE_TEXT'],
  ['situation', { finalDate: undefined }, 'SELECT_FINAL_DATE_TEXT'],
  ['document', { initialDate: '2026-05-11', selectedSituation: undefined }, 'FINAL_DATE_GREATER_THAN_INITIAL'],
  ['document', { document: '' }, 'TYPE_CPF_TEXT'],
  ['document', { document: '', documentType: '2' }, 'TYPE_CNPJ_TEXT'],
  ['value', { initialValue: '0,00' }, undefined],
  ['value', { initialValue: '', finalValue: '' }, 'TYPE_INITIAL_VALUE_TEXT'],
  ['value', { finalValue: '' }, 'TYPE_FINAL_VALUE_TEXT'],
  ['value', { finalValue: '12abc' }, 'INCORRECT_NUMBER_VALUE_TYPED_TEXT'],
  ['value', { initialValue: '10,00', finalValue: '0,00' }, 'FINAL_VALUE_BIGGER_THAN_TEXT'],
  ['value', { initialValue: '100,00', finalValue: '100,00', finalDate: '' }, 'FINAL_VALUE_BIGGER_THAN_INITIAL_TEXT'],
])('a search by %s with %j shows %s', (kind, change, text) => {
  expect(problemOf(kind, { ...form, ...change })?.message).toBe(text && DdaTexts[text]);
});

test('a search only sends the fields of its own kind', () => {
  const common = { dataInicio: '10/05/2026', dataFim: '10/05/2026', tipoObrigacao: 1, indicadorTransacao: 1 };
  expect(queryOf('value', form)).toEqual({ ...common, situacaoObrigacoes: 3, valorMinimo: '1250.5', valorMaximo: '3000' });
  const document = { numeroDocumento: '12345678909', tipoDocumento: '1', indicadorSacado: 'N' };
  expect(queryOf('document', form)).toEqual({ ...common, situacaoObrigacoes: 0, ...document });
});

test('only the first warning counts, and only known ones are replaced with our own text', () => {
  const warned = (...texts: string[]) =>
    checkList({ obrigacoes: [{} as Bill], advertencias: texts.map((textoMensagem) => ({ textoMensagem })) });
  expect(warned()).toEqual({ bills: [{}] });
  expect(warned(NO_BILLS, 'Outra')).toMatchObject({ bills: [], message: 'Nenhum boleto neste período' });
  expect(warned('constructor', NO_BILLS)).toEqual({ bills: [], warning: 'constructor' });
  expect(checkList(undefined).message).toBe(DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE);
});

test('the two periods follow each other without a gap, and dates are compared as dates', () => {
  expect(getSixtyDaysPeriod('2026-01-01', 'overdue')).toEqual({ startOfPeriod: '02/11/2025', endOfPeriod: '31/12/2025' });
  expect(getSixtyDaysPeriod('2026-01-01', 'coming')).toEqual({ startOfPeriod: '01/01/2026', endOfPeriod: '01/03/2026' });
  const texts = ['31/12/2025', '02/01/2026', '01/02/2026'].map((due) => getOverdueText(due, '2026-01-02'));
  expect(texts).toEqual(['Vencido', 'Vence hoje', 'A vencer']);
});

test('on a Monday, what was due at the weekend is still on time', () => {
  expect(['02/01/2026', '03/01/2026', '04/01/2026'].map((due) => getOverdueText(due, '2026-01-05'))).toEqual([
    'Vencido',
    'Vence hoje',
    'Vence hoje',
  ]);
  expect(getSixtyDaysPeriod('2026-01-05', 'overdue').endOfPeriod).toBe('02/01/2026');
  expect(getSixtyDaysPeriod('2026-01-05', 'coming').startOfPeriod).toBe('03/01/2026');
});

test('a group is found by its texts and those of its rows, but not by numbers', () => {
  expect(textsIn({ name: 'Maio', count: 7, nested: { text: 'x' }, list: [{ id: 42, who: 'ESCOLA' }] })).toEqual([
    'Maio',
    'ESCOLA',
  ]);
});

test('a numeric document gets its leading zeros back', () => {
  expect(inputConverter({ numeroCpfCnpj: 1222333000181, pj: true })).toEqual({
    cnpjCdt: '01222333000181',
    cpfCnjpjFormatado: '01.222.333/0001-81',
    tipoPessoaCdt: 2,
  });
});

test.each<[Outcome['kind'][], string, string]>([
  [['paid'], 'done', '1 boleto pago'],
  [['scheduled', 'scheduled'], 'done', '2 boletos agendados'],
  [['paid', 'pending'], 'notice', '1 de 2 boletos pagos'],
  [['refused', 'unknown'], 'waiting', 'Pagamento sem confirmação'],
  [['pending'], 'waiting', 'Falta mais uma assinatura'],
])('the result %j is shown as %s: %s', (kinds, kind, title) => {
  expect(headline(kinds.map((each) => ({ kind: each }) as Outcome))).toEqual({ kind, title });
});
