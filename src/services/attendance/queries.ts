import { consultScheduling, getSchedulings, listTickets, type Protocol } from './operations';
import { isCheckInAllowed } from './service';

export const loadList = async () => {
  const [tickets, appointments] = await Promise.all([listTickets(), getSchedulings()]);
  return { tickets, appointments };
};

export const loadVisit = async (protocol: Protocol) => {
  const visit = await consultScheduling(protocol);
  return { visit, mayCheckIn: await isCheckInAllowed(visit) };
};
