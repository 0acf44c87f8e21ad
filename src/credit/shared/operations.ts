import { gateway } from '@/core/request';

/** Whether to invite customers of this credit line to share data from other banks. */
export const consultPermissionShareData = gateway('cdc').post<
  { codigoLinhaCredito: number; numeroConvenio: number },
  { indicadorPermissaoLinhaCredito?: string; codigoTipoFinalidade?: number }
>('v1/consultarpermissao/compartilharDados');
