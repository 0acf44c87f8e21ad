/*
 * Checks the search form and translates it into the bank's query. `rulesOf` lists the rules of a
 * kind in the order in which errors should appear, and `problemOf` reports the first broken one.
 * Once there is none, `queryOf` can build the query. Both convert amounts with the same function,
 * so what was checked is what is sent.
 */
import { DateUtil } from '@/core/date';
import { Money, onlyDigits } from '@/core/text';
import type { BillQuery } from '../bills/operations';
import { ANY_SITUATION } from '../shared/constants';
import { DdaTexts as texts } from '../shared/texts';

export type SearchKind = 'situation' | 'document' | 'value';

export interface SearchForm {
  selectedSituation?: { id: number };
  /** "YYYY-MM-DD" */
  initialDate?: string;
  finalDate?: string;
  document?: string;
  documentType: string;
  /** The document belongs to the payer and not to the beneficiary. */
  isPayer?: boolean;
  /** As typed. */
  initialValue?: string;
  finalValue?: string;
}

export const CPF = '1';
export const CNPJ = '2';

/**
 * Text that isn't an amount becomes NaN, as does empty text: "R$ 1.234,50" and "12," pass the
 * pattern, "12a" and "-5" don't.
 */
const convertMoneyToFloat = (text = '') =>
  /^(R\$)?\s*[\d.]*\d(,\d*)?$/.test(text.trim()) ? Money.reais(Money.cents(text)) : Number.NaN;

type Rule = [field: keyof SearchForm, isBroken: boolean, message: string];

function rulesOf(kind: SearchKind, form: SearchForm): Rule[] {
  const { initialDate = '', finalDate = '' } = form;
  const situation: Rule = ['selectedSituation', !form.selectedSituation, texts.SELECT_SITUATION_TEXT];
  // The order matters: a missing final date also counts as earlier than the initial one, because
  // '' sorts before any date, but the customer should first read that it is missing.
  const period: Rule[] = [
    ['initialDate', !initialDate, texts.SELECT_INITIAL_DATE_TEXT],
    ['finalDate', !finalDate, texts.SELECT_FINAL_DATE_TEXT],
    ['finalDate', initialDate > finalDate, texts.FINAL_DATE_GREATER_THAN_INITIAL],
  ];
  if (kind === 'situation') return [situation, ...period];
  if (kind === 'document') {
    return [['document', !form.document, form.documentType === CPF ? texts.TYPE_CPF_TEXT : texts.TYPE_CNPJ_TEXT], ...period];
  }
  // Missing text gives NaN too, so the rules for empty fields stand before those for NaN.
  // Comparisons with NaN are false, which keeps the last two value rules quiet when a number is
  // unreadable. Equal limits are refused: 50 and 50 break `lower >= upper`, while 0 and 50 pass.
  const [lower, upper] = [form.initialValue, form.finalValue].map((text) => convertMoneyToFloat(text));
  return [
    situation,
    ['initialValue', !form.initialValue, texts.TYPE_INITIAL_VALUE_TEXT],
    ['finalValue', !form.finalValue, texts.TYPE_FINAL_VALUE_TEXT],
    ['initialValue', Number.isNaN(lower), texts.INCORRECT_NUMBER_VALUE_TYPED_TEXT],
    ['finalValue', Number.isNaN(upper), texts.INCORRECT_NUMBER_VALUE_TYPED_TEXT],
    ['finalValue', upper <= 0, texts.FINAL_VALUE_BIGGER_THAN_TEXT],
    ['finalValue', lower >= upper, texts.FINAL_VALUE_BIGGER_THAN_INITIAL_TEXT],
    ...period,
  ];
}

/** The first error, with its field. */
export function problemOf(kind: SearchKind, form: SearchForm) {
  const broken = rulesOf(kind, form).find(([, isBroken]) => isBroken);
  return broken && { field: broken[0], message: broken[2] };
}

/** Only call it for valid forms. Fields of other kinds of searches are ignored. */
export function queryOf(kind: SearchKind, form: SearchForm): BillQuery {
  // A situation chosen on another tab stays in the form, but a document search sends ANY_SITUATION
  // instead. Spreading `false` adds nothing, so value and document fields are present only for
  // their own kind.
  return {
    situacaoObrigacoes: (kind !== 'document' && form.selectedSituation?.id) || ANY_SITUATION,
    dataInicio: DateUtil.format(form.initialDate ?? ''),
    dataFim: DateUtil.format(form.finalDate ?? ''),
    tipoObrigacao: 1,
    indicadorTransacao: 1,
    ...(kind === 'value' && {
      valorMinimo: String(convertMoneyToFloat(form.initialValue)),
      valorMaximo: String(convertMoneyToFloat(form.finalValue)),
    }),
    ...(kind === 'document' && {
      numeroDocumento: onlyDigits(form.document),
      tipoDocumento: form.documentType,
      indicadorSacado: form.isPayer ? 'S' : 'N',
    }),
  };
}
