/*
 * Converts the filter of the charge list between three shapes: screen parameters, the form that
 * the customer edits, and the filter sent to the bank. One helper walks through the four dates for
 * each of them, so the conversions differ just in how a day is written. The chips are separate and
 * work on a list of situations.
 */
import { DateUtil } from '@/core/date';
import { digitsOf, type FormattedContact } from '../contacts/contact';
import { DAY } from '../shared/days';
import type { ChargeFilter, Situation } from './operations';

export const ALL = 'todas';

export const CHIPS: { id: Situation | typeof ALL; name: string; accessibilityLabel: string }[] = [
  { id: ALL, name: 'Todas', accessibilityLabel: 'Todas as cobranças' },
  { id: 'ativa', name: 'Ativas', accessibilityLabel: 'Cobranças ativas' },
  { id: 'a_vencer', name: 'A vencer', accessibilityLabel: 'Cobranças a vencer' },
  { id: 'vencida', name: 'Vencidas', accessibilityLabel: 'Cobranças vencidas' },
  { id: 'paga', name: 'Pagas', accessibilityLabel: 'Cobranças pagas' },
];

/** Several filters can be active. Without any, all charges are shown. */
export function pressChip(chosen: Situation[], id: Situation | typeof ALL): Situation[] {
  // "Todas" isn't stored, it is the empty list. Pressing "paga" with ["ativa"] chosen gives
  // ["ativa", "paga"], and pressing it again gives ["ativa"]. The given array isn't changed.
  if (id === ALL) return [];
  return chosen.includes(id) ? chosen.filter((each) => each !== id) : [...chosen, id];
}

export type DebtorInfo = Pick<FormattedContact, 'name' | 'cpf' | 'cnpj'>;

export interface ListParams extends ChargeFilter {
  debtorInfo?: DebtorInfo;
  /** Starts with charges that aren't due yet. */
  toExpire?: boolean;
}

/** Dates are "DD/MM/YYYY" or "". */
export interface FilterForm extends Required<Omit<ChargeFilter, 'payerCPF' | 'payerCNPJ'>> {
  debtorInfo?: DebtorInfo;
}

const daysOf = (given: Omit<ChargeFilter, 'payerCPF' | 'payerCNPJ'>, write: (day?: string) => string) => ({
  initialCreationDate: write(given.initialCreationDate),
  finalCreationDate: write(given.finalCreationDate),
  initialDueDate: write(given.initialDueDate),
  finalDueDate: write(given.finalDueDate),
});

export const formOf = (params: ListParams = {}): FilterForm => ({
  ...daysOf(params, (day) => DateUtil.format(day)),
  debtorInfo: params.debtorInfo,
});

export function listParamsOf({ debtorInfo, ...days }: FilterForm): ListParams {
  // A CPF takes precedence, and the CNPJ is used if the CPF is empty or 0. The payer's info is
  // also kept, because the form and the description need the name.
  const payer =
    debtorInfo && (debtorInfo.cpf ? { payerCPF: digitsOf(debtorInfo.cpf) } : { payerCNPJ: digitsOf(debtorInfo.cnpj) });
  return { ...daysOf(days, (day) => DateUtil.format(day, 'YYYY-MM-DD')), ...payer, ...(debtorInfo && { debtorInfo }) };
}

/**
 * The dates are copied as they are, with "" for a missing one. The payer's info and toExpire are
 * dropped here, since the bank's filter has no such fields.
 */
export const filterOf = ({ payerCPF, payerCNPJ, ...params }: ListParams = {}): ChargeFilter => ({
  ...daysOf(params, (day = '') => day),
  payerCPF,
  payerCNPJ,
});

/**
 * A period with one limit is open on the other side, so it can't be backwards.
 */
export const isBackwards = (first: string, last: string) => Boolean(first && last) && DateUtil.isAfter(first, last, DAY);

const period = (name: string, first: string, last: string) =>
  (first || last) && [name, first && `de ${first}`, last && `até ${last}`].filter(Boolean).join(' ');

/** "" if there is no filter. */
export function describeFilter(params?: ListParams): string {
  // Going through the form gives the dates with slashes. If the parameters have a payer's document
  // but no name, a general wording stands in for the name.
  const form = formOf(params);
  return [
    period('Criadas', form.initialCreationDate, form.finalCreationDate),
    period('Vencimento', form.initialDueDate, form.finalDueDate),
    form.debtorInfo?.name ?? ((params?.payerCPF || params?.payerCNPJ) && 'Um pagador'),
  ]
    .filter(Boolean)
    .join(' · ');
}
