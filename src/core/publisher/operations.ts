import { type Answer, gateway } from '@/core/request';

/** Identifies a text of the bank's editors: its title and where it is published. */
export interface NewsQuery {
  titulo: string;
  diretorio: number;
  /** 1 by default. */
  localizacao?: number;
}
export interface Article {
  textoNoticia?: string;
  resumo?: string;
}

/** An offer that appears next to one of the bank's services. */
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

export const findNews = publisher.post<NewsQuery, { response: Article[] }, Answer<Article[]>>('v1/noticia/publicador/titulo', {
  read: (answer) => ({ response: answer.response ?? [] }),
});
export const findOffers = publisher.post<void, AccountOffers>('v1/ofertas/contexto');
