import { gateway } from '@/core/request';

export interface BillGroup {
  titulo: string;
  /** In reais. Absent when the bank can't tell it now. */
  valor?: number;
  /** Which bills the schedule is to show. */
  tipo: string;
}

export const findBillSchedule = gateway('dda-pj').post<void, { listaBoletos?: BillGroup[] }>('v1/agenda/resumo');
