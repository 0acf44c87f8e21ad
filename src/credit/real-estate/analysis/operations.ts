import { gateway } from '@/core/request';
import type { Cents } from '@/core/text';

const imb = gateway('imb');

/** The simulation that the customer has confirmed. */
export interface ConfirmData {
  simulation: string;
  proposalNumber: string;
  /** Already formatted, like `propertyValue`. */
  hiredValue?: string;
  propertyValue?: string;
  /** In months. */
  term?: number;
}

export interface CreditData {
  /** The day of the month on which instalments are due. */
  day: number;
  addExpenses: boolean;
  /** In cents per month. */
  expenses: Cents;
  /** The customer has loans at other banks. */
  otherBanks: boolean;
}

/** The expenses are sent in reais. */
type Analysis = ConfirmData & Omit<CreditData, 'expenses'> & { expenses: number };
export const includeCreditAnalysis = imb.post<Analysis>('v1/propostas/analise-credito/incluir', {
  mayBeEmpty: true,
});

/** Allows the bank to ask the central bank about the customer's other loans. */
export const allowOtherBanks = imb.post<{ numeroProposta: string }>('v1/propostas/analise-credito/outros-bancos', {
  mayBeEmpty: true,
});
