import { DateUtil } from '@/core/date';
import { isToPay, membershipOf, slipsOf, startOfDay } from '@/payments/dda/shared/sandbox';
import { answer, reais } from '@/sandbox';
import { findBillSchedule } from './operations';

/** Range of due dates for each row, in days from today. */
const rows = [
  { titulo: 'Vencem hoje', tipo: 'hoje', days: [0, 0] },
  { titulo: 'Próximos 7 dias', tipo: 'semana', days: [0, 7] },
  { titulo: 'Vencidos', tipo: 'vencidos', days: [-60, -1] },
];

export const answers = [
  answer(findBillSchedule, (visit) => {
    if (!membershipOf(visit.bank, visit.customer).contract) return { listaBoletos: [] };
    const listaBoletos = rows.map(({ days, ...row }) => {
      const [first, last] = days.map((each) => DateUtil.addDays(startOfDay(visit.bank.clock.now()), each));
      const slips = slipsOf(visit).filter((slip) => isToPay(visit, slip) && slip.due >= first && slip.due <= last);
      return { ...row, valor: reais(slips.reduce((sum, { amount }) => sum + amount, 0)) };
    });
    return { listaBoletos };
  }),
];
