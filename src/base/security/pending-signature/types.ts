/*
 * Names the operation codes that need special treatment and picks the icon of a pendency by its
 * code.
 */
import type { Pendency } from '@/journeys/pendencies/operations';

/** Types of operations that sign documents or take out a loan. */
export const SignatureOperationTypes = {
  DOCUMENT_SIGNATURE_OPERATION: 5381872,
  FORMALIZATION_OF_OPERATIONS: '1',
  DOCUMENT_SIGNATURE: '2',
  OPERATION_SUBSCRIPTION_COP_HIRING_CREDIT: 3709563,
  OPERATION_SUBSCRIPTION_COP_EFFECTIVE_CREDIT: 3735376,
  MCI_1AT: '1AT',
  MCI_8TA: '8TA',
} as const;

const icons: Record<number, string> = {
  [SignatureOperationTypes.DOCUMENT_SIGNATURE_OPERATION]: 'ui-register',
  [SignatureOperationTypes.OPERATION_SUBSCRIPTION_COP_HIRING_CREDIT]: 'money-note-coin',
  [SignatureOperationTypes.OPERATION_SUBSCRIPTION_COP_EFFECTIVE_CREDIT]: 'money-note-coin',
};

/**
 * A missing code counts as 0, which has no icon of its own, so it gets the general transfer icon
 * like any other unlisted code.
 */
export const iconOf = ({ codigoOperacao = 0 }: Pendency) => icons[codigoOperacao] ?? 'data-transfer';
