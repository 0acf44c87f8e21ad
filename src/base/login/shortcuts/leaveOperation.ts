import { KovRNLoginManager } from '@/core/shell';

const KIND = 'ADDRESSED_TO_REACT_PENDING_OPERATION';

/** Leaves an operation that the home starts right after the login. */
export const leaveOperation = (operation: { opr: string; [parameter: string]: unknown }) =>
  KovRNLoginManager.setPendingOperation(KIND, operation, KIND, false);
