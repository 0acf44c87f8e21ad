import { KovUser } from '@/core/user';
import { affiliates } from '../shared/systems';

/** The customer's data, which the shops need to report purchases to the bank. */
interface AffiliatesCustomer {
  mci: string;
  branch?: number;
  number?: number;
}

export function affiliatesCustomer(): AffiliatesCustomer {
  const { branch, number } = KovUser.account?.accountPF ?? {};
  return { mci: KovUser.mci, branch, number };
}

export interface Category {
  id: number;
  name: string;
}

export interface Campaign {
  id: number;
  titulo: string;
  descricao: string;
  /** The name of its banner. */
  imagem: string;
}

export interface ShopOffer {
  id: number;
  nome: string;
  /** The address ends with the number of the offer. */
  link: string;
  /** A path, starting with a slash. */
  imagem: string;
  /** In per cent. */
  percentualCashback?: number;
}

interface Offers {
  listaOferta?: ShopOffer[];
}

const read = ({ listaOferta = [] }: Offers) => listaOferta;

export const listarOfertasCarrosselDestaques = affiliates.post<AffiliatesCustomer, ShopOffer[], Offers>('v1/ofertas/destaques', {
  read,
});
export const ListarOfertasDaCampanha = affiliates.post<AffiliatesCustomer & { codigoCampanha: number }, ShopOffer[], Offers>(
  'v1/campanhas/ofertas',
  { read },
);
export const ListarTodasAsLojas = affiliates.post<AffiliatesCustomer, ShopOffer[], Offers>('v1/lojas', {
  read,
});

export const ListarCategorias = affiliates.post<void, Category[], { listaCategoria?: Category[] }>('v1/categorias', {
  read: ({ listaCategoria = [] }) => listaCategoria,
});
export const ListarCampanhas = affiliates.post<void, Campaign[], { listaCampanha?: Campaign[] }>('v1/campanhas', {
  read: ({ listaCampanha = [] }) => listaCampanha,
});
