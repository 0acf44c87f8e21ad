/*
 * Reads the customer's available balance and returns it in cents, as a plain number.
 */
import { service } from '@/core/request';
import { Money } from '@/core/text';

export const readBalance = service('ServicoSaldo').post<void, number, { servicoSaldo: { saldoDisponivel: number } }>(
  'saldosDisponiveis',
  { read: ({ servicoSaldo }) => Money.cents(servicoSaldo.saldoDisponivel) },
);
