import { gateway } from '@/core/request';

const imb = gateway('imb');

/** The simulation as the customer has confirmed it. */
export interface ConfirmData {
  simulation: string;
  proposalNumber: string;
  /** As customers read it, like `propertyValue`. */
  hiredValue?: string;
  propertyValue?: string;
  /** In months. */
  term?: number;
}

export interface CreditData {
  /** Of the month, on which the instalments are due. */
  day: number;
  addExpenses: boolean;
  /** In cents, a month. */
  expenses: number;
  /** The customer has loans there. */
  otherBanks: boolean;
}

export const includeCreditAnalysis = imb.post<ConfirmData & CreditData>('v1/propostas/analise-credito/incluir', {
  mayBeEmpty: true,
});

/** Lets the bank ask the central bank about the customer's loans elsewhere. */
export const allowOtherBanks = imb.post<{ numeroProposta: string }>('v1/propostas/analise-credito/outros-bancos', {
  mayBeEmpty: true,
});
