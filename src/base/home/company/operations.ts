import { gateway } from '@/core/request';

export interface BillGroup {
  titulo: string;
  /** In reais. Absent if the bank can't provide it at the moment, or a text that says so. */
  valor?: number | string;
  /** What screen readers say instead of title and amount. */
  acessibilidade: string;
  /** Filter for the calendar of bills. */
  tipo: string;
}

export const findBillSchedule = gateway('dda-pj').post<void, { listaBoletos?: BillGroup[] }>('v1/agenda/resumo');
