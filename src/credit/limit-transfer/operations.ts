import { gateway, having, telling } from '@/core/request';

const cdc = gateway('cdc');

export const checkLimit = cdc.post<{ codigoLinhaCredito: number }, { valorLimiteDisponivel: number }>(
  'v1/limite/verificar',
  telling('valorLimiteDisponivel', 'Erro ao verificar limite.'),
);

export interface Transferred {
  /** Missing after a lost answer. */
  base64Comprovante?: string;
  /** The line's limit in reais, including the added amount. */
  valorLimiteDisponivel: number;
}
/** Moves a part of the account's overdraft limit to a credit line. */
export const transferLimit = cdc.post<
  { codigoLinhaCredito: number; numeroConvenio: number; valorTransferencia: number },
  Transferred
>('v1/transferenciaLimite/transferir', { signed: true, ...having('base64Comprovante', 'Erro ao transferir limite.') });
