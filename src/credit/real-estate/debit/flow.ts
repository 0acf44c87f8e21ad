import { defineFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import type { Debits } from '../../authorisation/debits';
import type { FinancingOperation } from '../financings/operations';
import { stepIn } from '../stepOf';
import type { DebitAccount } from './operations';

interface Draft {
  operation?: FinancingOperation;
  paysBy: 'debit' | 'slip';
  account?: DebitAccount;
  debits?: Debits;
  requestNumber?: number;
}

export const newRequest = (): Draft => ({ paysBy: 'debit' });

const applies = ({ paysBy }: Draft) => paysBy === 'debit';

const steps: Step<Draft>[] = [
  { name: 'DirectDebtRequestHome' },
  { name: 'DirectDebtFluxSelection' },
  { name: 'DirectDebtOptionSelect', applies },
  { name: 'DirectDebtApplyOption', applies },
  { name: 'DirectDebtVerifySolicitation' },
  { name: 'DirectDebtConfirmation' },
];

export const directDebitFlow = defineFlow<Draft>({ steps });

/** Without the step's number, because some steps are skipped. */
export const progressAt = (name: string) => stepIn(steps, name).progress;
