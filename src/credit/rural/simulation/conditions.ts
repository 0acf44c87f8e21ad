/*
 * Holds the rules for the down payment and the payment terms of a credit line, free of any user
 * interface. The bank's terms for a frequency become a Payment with its dependent fields reset,
 * which the scene then edits and has checked before simulating. The checks return the text to
 * show, or undefined when nothing is wrong.
 */
import { withSlashes } from '@/core/date';
import { type Cents, Money, writeMoney } from '@/core/text';
import type { ChargeTerms, CreditLineCondition, PeriodicityCondition } from './operations';
import {
  CHOOSE_AN_OPTION_LABEL,
  CHOOSE_PAYMENT_PERIODICITY_INFO_SHEET_TITLE,
  FINANCED_AMOUNT_MAY_NOT_BE_GREATER_THAN_MAXIMUM_ALLOWED,
  NOT_VALID_CHOSEN_VALUES_INFO_SHEET_TITLE,
  ONLY_SPECIFIC_BASE_DAYS_ALLOWED,
  ONLY_SPECIFIC_NUMBERS_OF_INSTALLMENTS_ALLOWED,
} from './texts';

/**
 * Both flags mean that the least and the greatest value are equal, so there is nothing to choose.
 */
interface ChargeCondition extends ChargeTerms {
  quantidadeParcelasReposicaoUnica: boolean;
  diaBaseUnico: boolean;
}

/** Checks the down payment, which reduces the financed amount. All amounts are in cents. */
export function problemOfEntry(entry: Cents, itemValue: Cents, most: Cents): string | undefined {
  // With an item of 100000 cents and a limit of 80000, an entry of 100000 fails here because
  // nothing is left to finance. An entry of 10000 leaves 90000 and exceeds the limit, while 20000
  // leaves exactly 80000 and passes.
  if (entry >= itemValue) return NOT_VALID_CHOSEN_VALUES_INFO_SHEET_TITLE;
  return itemValue - entry > most ? FINANCED_AMOUNT_MAY_NOT_BE_GREATER_THAN_MAXIMUM_ALLOWED(writeMoney(most)) : undefined;
}

/** The minimum down payment. */
export const leastEntry = (itemValue: Cents, { valorMaximoFinanciavel }: CreditLineCondition) =>
  Money.max(Money.minus(itemValue, Money.cents(valorMaximoFinanciavel)), 0);

/**
 * The placeholder's id '0' is also the value that the scene selects while no frequency is chosen.
 */
export const periodicityOptions = ({ condicaoPeriodicidade }: CreditLineCondition) => [
  { id: '0', label: CHOOSE_AN_OPTION_LABEL },
  ...condicaoPeriodicidade.map(({ codigoPeriodicidadeReposicao, nomePeriodicidadeReposicao }) => ({
    id: String(codigoPeriodicidadeReposicao),
    label: nomePeriodicidadeReposicao,
  })),
];

function chargeConditionOf(terms: ChargeTerms): ChargeCondition {
  return {
    ...terms,
    quantidadeParcelasReposicaoUnica: terms.quantidadeMinimaParcelaReposicao === terms.quantidadeMaximaParcelaReposicao,
    diaBaseUnico: terms.diaBaseMinimo === terms.diaBaseMaximo,
  };
}

export interface Payment {
  selectedPeriodicityCondition?: PeriodicityCondition;
  selectedChargeCondition?: ChargeCondition;
  payChargesInTheGracePeriod: boolean;
  /** "DD/MM/YYYY" */
  firstInstallmentDate: string;
  numberOfInstallment: number;
}

/** Resets the fields that depend on the frequency of payments and the grace period. */
export function paymentBy(periodicity: PeriodicityCondition | undefined, payChargesInTheGracePeriod: boolean): Payment {
  // Without a frequency there are no charge terms, and problemOfPayment reports that first. The
  // grace period choice is kept.
  if (!periodicity) return { payChargesInTheGracePeriod, firstInstallmentDate: '', numberOfInstallment: 0 };
  const { condicoesEncargoComCarencia: inGrace, condicoesEncargoSemCarencia: later } = periodicity;
  // The bank sends separate terms for paying charges in the grace period or not, so the limits and
  // dates change with the switch.
  const charge = chargeConditionOf(payChargesInTheGracePeriod ? inGrace : later);
  // The date starts at the earliest one allowed. The number of installments is filled in only if a
  // single one is possible; otherwise 0 stands for not chosen yet.
  return {
    selectedPeriodicityCondition: periodicity,
    selectedChargeCondition: charge,
    payChargesInTheGracePeriod,
    firstInstallmentDate: withSlashes(charge.dataMinimaPrimeiraParcela),
    numberOfInstallment: charge.quantidadeParcelasReposicaoUnica ? charge.quantidadeMinimaParcelaReposicao : 0,
  };
}

/** Why the bank can't simulate this yet. */
export function problemOfPayment({ selectedChargeCondition: charge, ...payment }: Payment): string | undefined {
  if (!charge) return CHOOSE_PAYMENT_PERIODICITY_INFO_SHEET_TITLE;
  const { quantidadeMinimaParcelaReposicao: least, quantidadeMaximaParcelaReposicao: most } = charge;
  const count = payment.numberOfInstallment;
  // The first test also catches 0 and NaN; both limits are allowed values.
  if (!count || count < least || count > most)
    return ONLY_SPECIFIC_NUMBERS_OF_INSTALLMENTS_ALLOWED(charge.quantidadeParcelasReposicaoUnica, least, most);
  // parseInt stops at the first slash, so a text that begins with "05/" gives 5. An empty date
  // gives NaN, which fails both comparisons and ends in the message about days.
  const day = Number.parseInt(payment.firstInstallmentDate, 10);
  if (day >= charge.diaBaseMinimo && day <= charge.diaBaseMaximo) return;
  return ONLY_SPECIFIC_BASE_DAYS_ALLOWED(charge.diaBaseUnico, charge.diaBaseMinimo, charge.diaBaseMaximo);
}
