export const SchedulingConstants = {
  /** What the bank answers where something is or isn't so. */
  TRUE: 'S',
  FALSE: 'N',
  /** The kinds of attendance: a visit on another day, or a ticket for the queue of today. */
  ATENDIMENTO_AGENDADO: 1,
  ATENDIMENTO_IMEDIATO: 2,
};

/** "10:30" of "10:30:00" */
export const clockTime = (hour = '') => hour.slice(0, 5);
