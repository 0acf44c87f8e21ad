import { gateway } from '@/core/request';

export const tsb = gateway('tsb');

export interface MarketHours {
  /** "N" while it is closed. */
  indicadorMercadoAberto: string;
  horarioInicio: string;
  horarioLimite: string;
}

export const getHourMarket = gateway('imc').get<void, MarketHours>('v1/mercado/horario', {
  empty: 'Não foi possível consultar o horário do mercado.',
});

/** The pictures are Base64, and "" for a company without one. */
export const getCompanyLogo = tsb.post<{ titulos: string[] }, { codigoTitulo: string; imagemTitulo: string }[]>(
  'v1/titulos/logos',
);

export interface Stock {
  codigoTitulo: string;
  descricaoTitulo?: string;
}

/** So many shares of a company. */
export interface Lot extends Stock {
  quantidade: number;
  valorTotal: number;
}
