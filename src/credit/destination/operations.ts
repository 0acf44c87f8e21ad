import { gateway } from '@/core/request';

export interface Institution {
  codigoBanco: number;
  nomeBanco: string;
}

/** The banks into which this line can pay. */
export const listBanks = gateway('cdc').post<{ codigoLinhaCredito: number }, { listaInstituicao?: Institution[] }>(
  'v1/bancos/listarBancos',
  { empty: 'Erro ao recuperar a lista de bancos.' },
);
