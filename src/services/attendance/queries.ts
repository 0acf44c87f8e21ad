import { optional } from '@/core/query';
import { consultScheduling, getSchedulings, listTickets, type Protocol } from './operations';
import { isCheckInAllowed } from './service';

/** If only the tickets or only the appointments can't be loaded, the others are still shown. */
export async function loadList() {
  const asked = { tickets: listTickets(), appointments: getSchedulings() };
  const [tickets, appointments] = await Promise.all([optional(asked.tickets), optional(asked.appointments)]);
  // An empty list must not look like the whole answer.
  if (!tickets?.length) await asked.appointments;
  if (!appointments?.length) await asked.tickets;
  return { tickets, appointments };
}

export const loadVisit = async (protocol: Protocol) => {
  const visit = { ...(await consultScheduling(protocol)), ...protocol };
  // If the bank can't say now whether it's possible, the customer can try.
  return { visit, mayCheckIn: (await optional(isCheckInAllowed(visit))) ?? true };
};
