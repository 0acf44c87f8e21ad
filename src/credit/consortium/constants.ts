export const ConsortiumConstants = {
  /** Steps from the segment to the contract of a new quota. */
  MAXIMUM_STEPS: 4,
  /** The fixed bid of a group that takes none. */
  FIXED_BID_UNAVAILABLE: 0,
} as const;

export const ConsortiumTexts = {
  HEADING: 'Consórcio',
  OPS_TITLE: 'Ops...',
  OK_I_UNDERSTOOD_TEXT: 'OK, ENTENDI',
  ADVANCE_TEXT: 'AVANÇAR',
  CLOSE: 'Fechar',
} as const;
