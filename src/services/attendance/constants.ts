export const SchedulingConstants = {
  /** The bank's values for yes and no. */
  TRUE: 'S',
  FALSE: 'N',
  /** The types of visit: an appointment, or a ticket for today's queue. */
  ATENDIMENTO_AGENDADO: 1,
  ATENDIMENTO_IMEDIATO: 2,
};

/** Converts "10:30:00" to "10:30". */
export const clockTime = (hour = '') => hour.slice(0, 5);
