import { gateway } from '@/core/request';

export interface Transferred {
  base64Comprovante?: string;
  /** The line's, in reais, with what has been added. */
  valorLimiteDisponivel?: number;
}
/** From the account's revolving limit into a line. */
export const transferLimit = gateway('cdc').post<
  { codigoLinhaCredito: number; numeroConvenio: number; valorTransferencia: number },
  Transferred
>('v1/transferenciaLimite/transferir', { signed: true, empty: 'Erro ao transferir limite.' });
