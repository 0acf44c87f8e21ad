import { optional } from '@/core/query';
import { consultScheduling, getSchedulings, listTickets, type Protocol } from './operations';
import { isCheckInAllowed } from './service';

/** Appointments are shown even if the bank can't say which tickets there are. */
export const loadList = async () => {
  const asked = listTickets();
  const [tickets, appointments] = await Promise.all([asked.catch(() => []), getSchedulings()]);
  return { tickets: appointments.length > 0 ? tickets : await asked, appointments };
};

export const loadVisit = async (protocol: Protocol) => {
  const visit = { ...(await consultScheduling(protocol)), ...protocol };
  // If the bank can't say now whether it's possible, the customer can try.
  return { visit, mayCheckIn: (await optional(isCheckInAllowed(visit))) ?? true };
};
