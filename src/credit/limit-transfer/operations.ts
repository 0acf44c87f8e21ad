import { gateway, having } from '@/core/request';

export interface Transferred {
  /** Missing after a lost answer. */
  base64Comprovante?: string;
  /** The line's limit in reais, including the added amount. */
  valorLimiteDisponivel: number;
}
/** Moves a part of the account's overdraft limit to a credit line. */
export const transferLimit = gateway('cdc').post<
  { codigoLinhaCredito: number; numeroConvenio: number; valorTransferencia: number },
  Transferred
>('v1/transferenciaLimite/transferir', { signed: true, ...having('base64Comprovante', 'Erro ao transferir limite.') });
