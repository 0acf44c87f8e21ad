/** The phases of a proposal. Phase 5 is handled by the bank alone. */
export const faseList = {
  PROPERTY: 1,
  PROPONENTS: 2,
  DOCUMENTATION: 3,
  /** The health declaration for the home insurance. */
  DPS: 4,
  CREDIT_ANALYSIS: 6,
  HIRING: 7,
} as const;

export const stateList = {
  NOT_STARTED: 1,
  /** In the hiring phase, this means that it is ready. */
  IN_PROGRESS: 2,
  PENDING: 3,
  COMPLETED: 4,
  REJECTED: 5,
  WAITING: 6,
  IN_ANALYSIS: 7,
} as const;
