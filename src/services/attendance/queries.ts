import { queryClient } from '@/core/query';
import { consultScheduling, findPortfolio, getSchedulings, listTickets, type Protocol } from './operations';
import { isCheckInAllowed } from './service';

const KEY = 'attendance';
export const refreshAttendance = () => void queryClient.invalidateQueries({ queryKey: [KEY] });

export const listQuery = {
  queryKey: [KEY, 'list'],
  queryFn: async () => {
    const [tickets, appointments] = await Promise.all([listTickets(), getSchedulings()]);
    return { tickets, appointments };
  },
};

export const portfolioQuery = { queryKey: [KEY, 'portfolio'], queryFn: () => findPortfolio() };

export const visitQuery = (protocol: Protocol) => ({
  queryKey: [KEY, 'visit', protocol.codUor, protocol.numProtocolo],
  queryFn: async () => {
    const visit = await consultScheduling(protocol);
    return { visit, mayCheckIn: await isCheckInAllowed(visit) };
  },
});
