import { answer } from '@/sandbox';
import { findBillSchedule } from './operations';

export const answers = [
  answer(findBillSchedule, () => ({
    listaBoletos: [
      { titulo: 'Vencem hoje', valor: 1_284.9, tipo: 'hoje' },
      { titulo: 'Próximos 7 dias', valor: 8_930.45, tipo: 'semana' },
      { titulo: 'Vencidos', valor: 0, tipo: 'vencidos' },
    ],
  })),
];
