/*
 * Derives what the vehicle screens display and track from a financing's conditions and instalment
 * option. `financingFacts` gathers the rows, using `describeOption` for the instalments and
 * `downPaymentOf` for an amount that isn't among the conditions. Without its third argument, the
 * four other costs reach `given` as undefined. `lineCodeOf` decides between the lines for new and
 * used vehicles, and `trackingFor` builds on it.
 */
import { withSlashes } from '@/core/date';
import { inReais, Money, writeMoney } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/fact';
import { CreditLineCodes } from '../lines/codes';
import { trackingOf } from '../shared/events';
import { describeDeadline, given, rate, yearly } from '../shared/figures';
import { monthName } from '../shared/format';
import type { Conditions, InstallmentOption, OtherCosts } from './records';

/**
 * `isNewVehicle` alone decides the line, so a screen that passes the wrong flag is also tracked
 * under the wrong line.
 */
export const lineCodeOf = ({ isNewVehicle }: { isNewVehicle: boolean }) =>
  isNewVehicle ? CreditLineCodes.KOV_CREDITO_VEICULO : CreditLineCodes.KOV_CREDITO_VEICULO_USADO;

/** The tracking of screens about the financing of a vehicle. */
export const trackingFor = (financed: { isNewVehicle: boolean }) => trackingOf(lineCodeOf(financed));

/** The bank leaves out fields that are zero. */
export const withDefaults = (option: Partial<InstallmentOption>): InstallmentOption => ({
  number: option.number || 0,
  value: option.value || 0,
  annualInterestRate: option.annualInterestRate || 0,
  monthlyInterestRate: option.monthlyInterestRate || 0,
  monthlyIofValue: option.monthlyIofValue || 0,
  lastDueDate: option.lastDueDate || '',
  cet: option.cet || 0,
});

/**
 * Renames the fields to those that `describeDeadline` reads, so vehicles share their wording with
 * other credit.
 */
export const describeOption = ({ number, value, monthlyInterestRate }: InstallmentOption) =>
  describeDeadline({ quantidadeParcela: number, valorParcela: value, percentualJuroMensal: monthlyInterestRate });

/**
 * The down payment is whatever the financing doesn't cover: a vehicle worth 50,000 with 40,000
 * financed leaves 10,000. Both values go through `Money.cents` first, so the subtraction isn't
 * done on the raw amounts.
 */
const downPaymentOf = ({ vehicleValue, financingValue }: Conditions) =>
  Money.minus(Money.cents(vehicleValue), Money.cents(financingValue));

/** The figures that everyone should read before signing. Only a proposal has other costs. */
export const financingFacts = (conditions: Conditions, option: InstallmentOption, others: Partial<OtherCosts> = {}): Detail[] => [
  ...fact('Valor financiado', inReais(conditions.financingValue)),
  ...fact('Entrada', writeMoney(downPaymentOf(conditions))),
  ...fact('Parcelas', describeOption(option)),
  ...fact('Primeira parcela', withSlashes(conditions.firstDueDate)),
  ...fact('Última parcela', withSlashes(option.lastDueDate)),
  ...fact('Meses sem parcela', conditions.monthsJumps?.map(monthName).join(' e ')),
  ...fact('Juros ao mês', rate(option.monthlyInterestRate)),
  ...fact('Juros ao ano', rate(option.annualInterestRate)),
  ...fact('IOF', inReais(option.monthlyIofValue)),
  ...fact('Seguro', given(others.safeValue)),
  ...fact('Tarifas', given(others.tariffValue)),
  ...fact('Serviços', given(others.serviceValue)),
  ...fact('Outras despesas', given(others.valueExpense)),
  ...fact('Custo efetivo total', yearly(option.cet)),
];
