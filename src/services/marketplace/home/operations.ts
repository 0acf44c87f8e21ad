import { gateway } from '@/core/request';

export interface MarketBanner {
  textoEnderecoImagem: string;
  textoDescricaoImagem: string;
  /** What a press shows. */
  listaCodigoCategoria?: string[];
}

export const findMarketBanners = gateway('e2e-catalogo').post<void, MarketBanner[], { listaBanner?: MarketBanner[] }>(
  'v1/banners',
  { read: ({ listaBanner = [] }) => listaBanner },
);
