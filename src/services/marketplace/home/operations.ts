import { gateway } from '@/core/request';

export interface MarketBanner {
  textoEnderecoImagem: string;
  textoDescricaoImagem: string;
  /** The categories to show when the picture is pressed. */
  listaCodigoCategoria?: string[];
}

export const findMarketBanners = gateway('e2e-catalogo').post<void, MarketBanner[], { listaBanner?: MarketBanner[] }>(
  'v1/banners',
  { read: ({ listaBanner = [] }) => listaBanner },
);
