export const DDA_MODULE = 'qel-dda-qelapp';

/** Opens the slips that will be paid. The parameter `screen` can't, because it names the first screen of a bundle. */
export const SCHEDULED_SLIPS = 'agendados';

export const DdaConstants = {
  FILTER_ONLY_BILLS_TO_PAY_CODE: 1,
  TRANSACTION_INDICATOR_TO_LIST: 1,
  /** The bank chooses the best date for each slip: the last one with the lowest price. */
  BEST_DATE_PAYMENT_CODE: 'M',
  A67_CODE_SERVICE_BEST_DATE: '001',
  A67_CODE_SERVICE_FETCH_DATE: '002',
  /** Part of the error message if a slip waits for a signature. The list is then out of date. */
  PENDENCY_CODE_ERROR: 'pendência',
} as const;

/** States of a slip, by the bank's codes. */
export const SITUATIONS = [
  { id: DdaConstants.FILTER_ONLY_BILLS_TO_PAY_CODE, label: 'A pagar' },
  { id: 2, label: 'Agendado' },
  { id: 3, label: 'Pago' },
  { id: 4, label: 'Recusado' },
] as const;
export const ANY_SITUATION = 0;

export const [, SCHEDULED] = SITUATIONS;
const [, , PAID, REFUSED] = SITUATIONS;
const isCalled = (state: string) => (situation: { label: string }) => situation.label.toLowerCase() === state.toLowerCase();

export const isScheduled = (state: string) => isCalled(state)(SCHEDULED);
export const isRefused = (state: string) => isCalled(state)(REFUSED);
/** The bank only sends the state as a text. If we don't know it the customer may try, because the bank checks each payment. */
export const canBePaid = (state: string) => ![SCHEDULED, PAID, REFUSED].some(isCalled(state));

export const TypePerson = { PF: 'F' } as const;

/** Whether the customer has recognised the slip as theirs. */
export const Recognition = { ACCEPTED: 'S', REFUSED: 'N', UNANSWERED: 'P' } as const;
export type Recognition = (typeof Recognition)[keyof typeof Recognition];
