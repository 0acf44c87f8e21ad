export const ConsortiumConstants = {
  /** The steps of joining a group, from choosing the segment to the contract. */
  MAXIMUM_STEPS: 4,
  /** Marks groups that don't accept fixed bids. */
  FIXED_BID_UNAVAILABLE: 0,
} as const;

export const ConsortiumTexts = {
  HEADING: 'Consórcio',
  OK_I_UNDERSTOOD_TEXT: 'OK, ENTENDI',
  ADVANCE_TEXT: 'AVANÇAR',
  CLOSE: 'Fechar',
} as const;
