/*
 * Turns the extra values and overdraft rates of a statement into labelled sections for display.
 * Amounts go through `formatIofJuros`, which sets the sign, while rates are shown as the bank
 * wrote them.
 */
import { Money } from '@/core/text';
import type { Detail } from '@/journeys/pages/Details';
import type { OverdraftRates, StatementRecord, ValueLine } from '../record/types';

/** Only the label decides about the sign: limits are positive, all charges negative. */
export function formatIofJuros({ texto, valor }: ValueLine): string {
  // Keeps only the digits, so "-1.000,00 D" becomes 100000 cents. This relies on the bank writing
  // two decimals.
  const cents = Money.fromCents(valor.replace(/\D/g, ''));
  // Tests the label before its indent is removed: "  - Limite Utilizado" doesn't start with
  // "Limite" and therefore counts as a charge.
  return `${cents > 0 && !texto.startsWith('Limite') ? '− ' : ''}${Money.format(cents)}`;
}

const rateLabels: [keyof OverdraftRates, string][] = [
  ['iofDiario', 'Tributos diários'],
  ['iofAdicional', 'Tributos adicionais'],
  ['cetMensal', 'Custo efetivo total ao mês'],
  ['cetAnual', 'Custo efetivo total ao ano'],
];

/** The bank indents details of the previous line, such as "  - Limite Utilizado". */
const labelOf = ({ texto }: ValueLine) => texto.replace(/^[\s-]+/, '');

/**
 * A missing record or list counts as empty. The defaults don't apply to null.
 */
export function sectionsOf({
  outrosValores = [],
  chequeEspecial = [],
}: StatementRecord = {}): { title: string; details: Detail[] }[] {
  // Puts the currency before the first digit and thus after the sign: "− 250,10" becomes "− R$
  // 250,10".
  const values = outrosValores.map((line) => ({ label: labelOf(line), value: formatIofJuros(line).replace(/\d/, 'R$ $&') }));
  const rates = chequeEspecial.map((contract, index) => ({
    title: chequeEspecial.length > 1 ? `Taxas do cheque especial ${index + 1}` : 'Taxas do cheque especial',
    details: rateLabels.map(([field, label]) => ({ label, value: contract[field] ? `${contract[field]}%` : 'Não informado' })),
  }));
  return values.length > 0 ? [{ title: 'Limites e encargos', details: values }, ...rates] : rates;
}
