/*
 * Plays the bank's part for the affiliates operations, with shops, categories and highlights from
 * the sandbox's catalogue. Campaigns are derived from the highlights: those with a rule in the
 * campaigns table become campaigns, and the rule picks their shops. The id of a campaign is its
 * place among the highlights, and the answers for the list and for the offers must agree on that.
 */
import { ANY, answer, catalogue, type MenuEntry } from '@/sandbox';
import {
  ListarCampanhas,
  ListarCategorias,
  ListarOfertasDaCampanha,
  ListarTodasAsLojas,
  listarOfertasCarrosselDestaques,
  type ShopOffer,
} from './operations';

const { categories, highlights, offerOf, shops } = catalogue;

/**
 * The link ends with the same number as the id, so a highlighted shop opens the same offer
 * whichever of the two is used.
 */
const offerAt = (shop: catalogue.Shop): ShopOffer => ({
  id: offerOf(shop),
  nome: shop.name,
  link: `https://ofertas.kovara.test/loja/${offerOf(shop)}`,
  imagem: `/${shop.id}.png`,
  percentualCashback: shop.cashback,
});

/**
 * The keys are ids of highlights. A highlight without a rule here isn't listed as a campaign.
 */
const campaigns: Record<string, (shop: catalogue.Shop) => boolean> = {
  'semana-da-casa': ({ category }) => [4, 7, 9].includes(category),
  'pe-na-estrada': ({ category }) => [2, 5, 13].includes(category),
};

/**
 * Goes with the three operations that send the customer's data, and accepts any value in each
 * field.
 */
const customer = { fields: { mci: ANY, branch: ANY, number: ANY } };
/**
 * Sorts a copy, because sort works in place and would reorder the catalogue's own shops.
 */
const byCashback = [...shops].sort((one, other) => other.cashback - one.cashback);

/**
 * Categories without a shop are left out. Campaign ids count from 1 over all highlights, including
 * those skipped: the second highlight gets id 2, and a request for 2 reads highlights[1]. An id
 * that matches no campaign gives an empty list.
 */
export const answers = [
  answer(listarOfertasCarrosselDestaques, () => ({ listaOferta: byCashback.slice(0, 6).map(offerAt) }), customer),
  answer(ListarTodasAsLojas, () => ({ listaOferta: shops.map(offerAt) }), customer),
  answer(ListarCategorias, () => ({
    listaCategoria: Object.entries(categories)
      .filter(([id]) => shops.some(({ category }) => category === Number(id)))
      .map(([id, name]) => ({ id: Number(id), name })),
  })),
  answer(ListarCampanhas, () => ({
    listaCampanha: highlights.flatMap(({ id, title }, index) =>
      campaigns[id]
        ? {
            id: index + 1,
            titulo: title,
            descricao: 'Compre nestas lojas até domingo e receba uma parte do valor de volta.',
            imagem: `${id}.png`,
          }
        : [],
    ),
  })),
  answer(
    ListarOfertasDaCampanha,
    ({ body }) => ({
      listaOferta: shops.filter(campaigns[highlights[body.codigoCampanha - 1]?.id] ?? (() => false)).map(offerAt),
    }),
    customer,
  ),
];

export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 2,
    text: 'Cashback em lojas parceiras',
    description: 'Uma parte da compra volta para você',
    screen: 'AffiliatesCashbackScreen',
    kinds: ['PF'],
  },
];
