import { KovRNLoginManager } from '@/core/shell';

const KIND = 'ADDRESSED_TO_REACT_PENDING_OPERATION';

/** The home runs the operation right after the login. */
export const leaveOperation = (operation: { opr: string; [parameter: string]: unknown }) =>
  KovRNLoginManager.setPendingOperation(KIND, operation, KIND, false);
