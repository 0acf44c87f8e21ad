/*
 * Plays the shops for the sandbox: it answers the requests for categories, banners, products and
 * stores from the shared catalogue. Lists are filtered, sorted where an order is asked for, cut to
 * the requested positions, and then turned into the format of the shops by wireProduct and
 * wireStore. Apart from the banners, each answer calls refuseMinors before anything else. The
 * journey for an expired login and the menu entry are declared here too.
 */
import { withoutAccents } from '@/core/text';
import { answerAnyone, catalogue, described, type MenuEntry, reais, refuse, type SandboxJourney, type Visit } from '@/sandbox';
import { findMarketBanners } from './home/operations';
import { findCategories, findProduct, findProducts, findStores } from './shared/operations';
import type { Product, Promotion, Store } from './shared/records';

const { categories, highlights, pictureAt, products, shops } = catalogue;
/**
 * Shops without products are left out, so that no category or store offered by the answers below
 * leads to an empty list.
 */
const sellers = shops.filter((shop) => products.some((product) => product.shop === shop));

/** Accounts with guardians belong to customers under 18. */
export function refuseMinors({ session }: Pick<Visit<unknown>, 'session'>) {
  // Visitors have no customer, so the length is undefined and they pass, as do customers with an
  // empty list of guardians. The app shows its explanation about age on a 417, so another status
  // would read as an ordinary failure.
  if (session.customer?.guardians.length) throw refuse(417, 'O Bazarin é para maiores de 18 anos.');
}

/**
 * The discount tag needs a price below 80% of the full one: 7900 of 10000 gives '21% de desconto',
 * while 8000 gives no tag. A price of exactly 100_000 doesn't get the shipping tag. A product can
 * have both tags, one, or an empty list.
 */
const promotionsOf = ({ price, fullPrice }: catalogue.Product): Promotion[] => [
  ...(price < fullPrice * 0.8
    ? [
        {
          textoDescricaoPromocaoProduto: `${Math.round((1 - price / fullPrice) * 100)}% de desconto`,
          textoTipoPromocaoProduto: 'primario',
        },
      ]
    : []),
  ...(price > 100_000
    ? [
        {
          textoDescricaoPromocaoProduto: 'Frete grátis',
          textoTipoPromocaoProduto: 'secundario',
          textoIconePromocaoProduto: 'box-refresh',
        },
      ]
    : []),
];

/** The format in which all shops list a product. */
export const wireProduct = (product: catalogue.Product): Product => ({
  textoNomeProduto: product.name,
  textoCodigoIdentificadorProduto: product.id,
  textoCodigoIdentificadorUnidadeEstoqueProduto: product.sku,
  textoCodigoNomeVendedorItemProduto: product.shop.id,
  textoUniversalResourceLocatorImagemProduto: product.image,
  valorPrecoOriginalProduto: reais(product.fullPrice),
  valorPrecoFimProduto: reais(product.price),
  porcentagemCashbackItemProduto: product.shop.cashback,
  listaPromocaoProduto: promotionsOf(product),
});

const wireStore = (shop: catalogue.Shop): Store => ({
  textoIdentificadorVendedor: shop.id,
  textoNomeVendedor: shop.name,
  textoDescricaoVendedor: categories[shop.category],
  textoEnderecoImagemVendedor: pictureAt('parceiros', shop.id),
  porcentagemCashbackVendedor: shop.cashback,
});

/**
 * Both the search and the searched text go through this, so accents and capitals make no
 * difference: 'Econômica' and 'ECONOMICA' become equal.
 */
const folded = (text: string) => withoutAccents(text).toLowerCase();
/** Whether the text contains every word of the search. */
const holds = (text: string, search = '') =>
  folded(search)
    .split(/\s+/)
    .every((word) => folded(text).includes(word));

type Order = (one: catalogue.Product, other: catalogue.Product) => number;
/**
 * Derives a figure from 0 to 999 from the sku alone, for example 479 for 401241. The same product
 * gets the same rank at each request, so the pages of a sorted list fit together.
 */
const sold = ({ sku }: catalogue.Product) => (Number(sku) * 7919) % 1000;
/**
 * The keys are the texts that the app sends as textoTipoOrdemPesquisa, so they have to match those
 * in the home's sections.
 */
const orders: Record<string, Order> = {
  OrderByPriceDESC: (one, other) => other.price - one.price,
  OrderByPriceASC: (one, other) => one.price - other.price,
  OrderByTopSaleDESC: (one, other) => sold(other) - sold(one),
  // A higher id counts as a later release.
  OrderByReleaseDateDESC: (one, other) => Number(other.id) - Number(one.id),
};

export const answers = [
  answerAnyone(findCategories, (visit) => {
    refuseMinors(visit);
    // A Set, because several sellers can share a category, which should be listed once.
    const numbers = new Set(sellers.map(({ category }) => category));
    const list = [...numbers].map((id) => ({ codigoCategoria: String(id), textoNomeCategoria: categories[id] }));
    return { listaCategoria: list.sort((one, other) => one.textoNomeCategoria.localeCompare(other.textoNomeCategoria)) };
  }),
  answerAnyone(findMarketBanners, () => ({
    listaBanner: highlights.slice(0, 1).map(({ id, title, text }) => ({
      textoEnderecoImagem: pictureAt('destaques', id),
      textoDescricaoImagem: `${title}. ${text}`,
      listaCodigoCategoria: ['4'],
    })),
  })),
  answerAnyone(findProducts, (visit) => {
    refuseMinors(visit);
    const { body } = visit;
    // Undoes the joining in the app: '10/20' becomes ['10', '20']. An empty text splits into [''],
    // and without the filter that would count as a category that no shop has.
    const wanted = (body.textoCodigoCategoriaPesquisa ?? '').split('/').filter(Boolean);
    // All three conditions have to hold, but each lets everything through when its field is empty.
    // For the search text this works because every text includes the empty string.
    const found = products.filter(
      ({ name, about, shop }) =>
        (!body.textoCodigoNomeVendedor || shop.id === body.textoCodigoNomeVendedor) &&
        (wanted.length === 0 || wanted.includes(String(shop.category))) &&
        holds(`${name} ${about} ${shop.name} ${categories[shop.category]}`, body.textoPesquisaProduto),
    );
    // An order without an entry, such as the empty text of a plain search, gives undefined, and
    // the products stay as the catalogue lists them.
    const order = orders[body.textoTipoOrdemPesquisa];
    const sorted = order ? [...found].sort(order) : found;
    // Positions count from 1 and include the last one, while slice counts from 0 and leaves its
    // end out: 11 to 20 becomes slice(10, 20). Past the end this gives an empty list.
    return { listaProduto: sorted.slice(body.codigoPosicaoInicioCatalogo - 1, body.codigoPosicaoFimCatalogo).map(wireProduct) };
  }),
  answerAnyone(findStores, (visit) => {
    refuseMinors(visit);
    const { textoTermoPesquisa, codigoPosicaoInicio, codigoPosicaoFim } = visit.body;
    // A search matches the name of a store or of its category, and the words may be spread over
    // both.
    const found = sellers.filter(({ name, category }) => holds(`${name} ${categories[category]}`, textoTermoPesquisa));
    return { listaVendedor: found.slice(codigoPosicaoInicio - 1, codigoPosicaoFim).map(wireStore) };
  }),
  answerAnyone(findProduct, (visit) => {
    refuseMinors(visit);
    const { codigoIdentificadorUnidadeEstoqueProduto, textoNomeVendedorItemProduto } = visit.body;
    // Throws a 404 if there is no such product, so the lines below can rely on one.
    const product = productAt(codigoIdentificadorUnidadeEstoqueProduto, textoNomeVendedorItemProduto);
    return {
      ...wireProduct(product),
      textoNomeVendedor: product.shop.name,
      textoDescricaoProduto: [
        product.about,
        `A loja ${product.shop.name} separa o pedido no mesmo dia e envia com nota fiscal.`,
        'Garantia de três meses contra defeitos. Se você se arrepender, pode devolver em até sete dias depois de receber, sem custo.',
      ].join('\n\n'),
    };
  }),
];

/**
 * Looks for the sku and the shop together: a sku that exists but is sold by another shop is
 * refused like an unknown one.
 */
export function productAt(sku: string, seller: string): catalogue.Product {
  const product = products.find((each) => each.sku === sku && each.shop.id === seller);
  if (!product) throw refuse(404, 'Este produto não está mais à venda.');
  return product;
}

/**
 * The journey that explains an expired login. It's open to anyone because whoever gets here no
 * longer has a session.
 */
export const journeys: SandboxJourney[] = [
  {
    partnerName: 'end-to-end',
    serviceName: 'comprar',
    forAnyone: true,
    // One screen whose button leaves the journey; logging in again isn't part of it.
    start: () =>
      described.screen(
        'IntroVIZ',
        'Bazarin',
        { icon: 'ui-lock', title: 'Seu acesso expirou', description: 'Entre de novo na sua conta para continuar a compra.' },
        { footerParams: { mainButton: { title: 'Entendi', action: described.LEAVE } } },
      ),
  },
];

/**
 * The walk through the app finds the marketplace by the group and the text given here, so a change
 * to either has to be made there too.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 1,
    text: 'Bazarin',
    description: 'Produtos de lojas parceiras, com cashback',
    screen: 'E2EHomeScreen',
    kinds: ['PF', 'NC'],
  },
];
