/**
 * The directory's codes for the states of a key. During a claim the current state is always `IN_CLAIM`, and the type of the state
 * contains the details.
 */
export const STATUS_NAME = {
  UNKNOWN: 0,
  IN_CLAIM: 1,
  AWAITING_SIGNATURE: 2,
  AWAITING_CODE: 3,
  ACTIVE: 4,
  DELETED: 5,
  PORTED_AWAY: 6,
  CLAIMED_AWAY: 7,
  REQUEST_WITHDRAWN: 8,
  REQUEST_REFUSED: 9,

  // The customer wants a key that is already registered: their own at another institution, or somebody else's.
  HELD_ELSEWHERE: 811,
  HELD_BY_OTHER: 812,
  PORTABILITY_REQUESTED: 813,
  POSSESSION_REQUESTED: 814,
  PORTABILITY_GRANTED: 815,
  POSSESSION_GRANTED: 816,

  // Somebody else wants the customer's key.
  PORTABILITY_CLAIM: 821,
  POSSESSION_CLAIM: 822,

  // These only appear in the history.
  CHANGED: 901,
  CLAIM_ENDED: 902,
} as const;
export type StateName = keyof typeof STATUS_NAME;

const names = new Map(Object.entries(STATUS_NAME).map(([name, code]) => [code as number, name as StateName]));

/** Undefined for codes that we don't know. */
export const stateNamed = (code?: number) => names.get(code ?? -1);
