import { gateway } from '@/core/request';

/** Whether a customer of this line is invited to share data from other banks. */
export const consultPermissionShareData = gateway('cdc').post<
  { codigoLinhaCredito: number; numeroConvenio: number },
  { indicadorPermissaoLinhaCredito?: string; codigoTipoFinalidade?: number } | undefined
>('v1/consultarpermissao/compartilharDados');
