import { gateway } from '@/core/request';

export interface Institution {
  codigoBanco: number;
  nomeBanco: string;
}

/** The banks to which this line can transfer the money. */
export const listBanks = gateway('cdc').post<{ codigoLinhaCredito: number }, { listaInstituicao?: Institution[] }>(
  'v1/bancos/listarBancos',
  { empty: 'Erro ao recuperar a lista de bancos.' },
);
