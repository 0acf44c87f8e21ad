import { gateway } from '@/core/request';

export const tsb = gateway('tsb');

export interface MarketHours {
  /** "N" if the stock market is closed. */
  indicadorMercadoAberto: string;
  horarioInicio: string;
  horarioLimite: string;
}

export const getHourMarket = gateway('imc').get<void, MarketHours>('v1/mercado/horario', {
  empty: 'Não foi possível consultar o horário do mercado.',
});

/** The pictures are in Base64, or "" if the company has none. */
export const getCompanyLogo = tsb.post<{ titulos: string[] }, { codigoTitulo: string; imagemTitulo: string }[]>(
  'v1/titulos/logos',
);

export interface Stock {
  codigoTitulo: string;
  descricaoTitulo?: string;
}

/** A number of shares of one company. */
export interface Lot extends Stock {
  quantidade: number;
  valorTotal: number;
}
