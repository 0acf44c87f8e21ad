import { type Answer, gateway } from '@/core/request';

/** Where the bank's editors keep a text: its title, and the place that it is published in. */
export interface NewsQuery {
  titulo: string;
  diretorio: number;
  /** By default 1. */
  localizacao?: number;
}
export interface News {
  textoNoticia?: string;
  resumo?: string;
}

/** What the bank suggests to an account beside one of its services. */
export interface Offer {
  codigo: string;
  textoLabelContexto: string;
  uriActionOffer?: string;
}
export interface AccountOffers {
  ofertas?: Offer[];
  notificacoes?: object[];
  dadosBCommerce?: object;
}

const publisher = gateway('sgw');

export const findNews = publisher.post<NewsQuery, { response: News[] }, Answer<News[]>>('v1/noticia/publicador/titulo', {
  read: (answer) => ({ response: answer.response ?? [] }),
});
export const findOffers = publisher.post<void, AccountOffers>('v1/ofertas/contexto');
