/*
 * Answers the requests of the shopping pages from the sandbox's catalogue. Headings, shortcuts and
 * banner destinations are built once when the module loads, while the lists are converted from the
 * catalogue on each request. The answers use the bank's wrapped format, such as listaMarca around
 * the brands, because the operations unwrap it when they read it. Collection 137 holds the first
 * eight products, and any other number gives an empty list.
 */
import { answerAnyone, catalogue, OPERATORS, writeMoney } from '@/sandbox';
import { wireProduct } from '../marketplace/sandbox';
import type { BannerImage, ShopCategory, Shortcut } from './operations';
import {
  findBanners,
  findBrands,
  findCollection,
  findGiftCards,
  findOffers,
  findOperators,
  findShopHome,
  HomeCategoriaItemID,
} from './operations';

/**
 * A gift card has several amounts, and the list of items offers the second. That amount is also
 * part of the item's code: a card "ilha" with 5000 in second place becomes "ilha-5000".
 */
const { giftCards, highlights, offerOf, pictureAt, products, shops } = catalogue;
/**
 * giftCards is missing here because the catalogue's list already has that name. The section's
 * number is therefore written out in full below.
 */
const { main, endToEnd, store, gamerArea, featuredGames, phoneCreditRecharge } = HomeCategoriaItemID;

/**
 * All three are strings, so the compiler won't notice if two are swapped.
 */
type Place = [partner: string, service: string, entryPoint: string];

/**
 * Without a place the header stays undefined, and headerOf then returns no link to a full list.
 * "OSTREL" is the only type for which headerOf makes one.
 */
const category = (id: number, title: string, description?: string, all?: Place): ShopCategory => ({
  codigoIdentificadorCategoria: id,
  textoTituloCategoria: title,
  textoDescricaoCategoria: description,
  jsonParametroNavegacaoHeader: all && {
    textoTipoNavegacaoHeader: 'OSTREL',
    jsonParametroTelaHeader: { textoNomeParceiroHeader: all[0], textoNomeServicoHeader: all[1], textoPontoEntradaHeader: all[2] },
  },
});

/**
 * Every number in HomeCategoriaItemID has an entry, so each section can find its heading. The
 * recharge section passes undefined as its description to reach the last parameter.
 */
const categories = [
  category(main, ''),
  category(endToEnd, 'Direto do Bazarin', 'Escolhidos para você'),
  category(store, 'Compre e receba de volta', 'Uma parte do valor volta para a sua conta'),
  category(HomeCategoriaItemID.giftCards, 'Cartões-presente', 'Para dar, ou para usar agora', ['superapp', 'giftcards', 'menu']),
  category(gamerArea, 'Área gamer', 'Créditos para os seus jogos'),
  category(featuredGames, 'Jogos em destaque', 'Os mais procurados do mês', ['superapp', 'giftcards', 'menu']),
  category(phoneCreditRecharge, 'Recarga de celular', undefined, ['mobile-kov', 'recarga-celular', 'menu']),
];

/**
 * The journey's parameters are placed beside the navigation data. placeOfShortcut looks there when
 * it finds none inside, and uses the route as the record's type.
 */
const shortcut = (title: string, icon: string, [partner, service, entryPoint]: Place, type?: string): Shortcut => ({
  textoTituloAgil: title,
  textoIconeAgil: icon,
  textoTipoAgil: type,
  jsonParametroNavegacaoAgil: { textoRotaAgil: 'OSTREL' },
  jsonParametroTelaAgil: { textoNomeParceiroAgil: partner, textoNomeServicoAgil: service, textoPontoEntradaAgil: entryPoint },
});

/**
 * Only Cashback has a type. Bazarin is written out because it opens a screen of the app, which
 * needs a destination and a bundle instead of a journey.
 */
const shortcuts: Shortcut[] = [
  shortcut('Cashback', 'fin-bank-account', ['beneficios', 'extrato-cashback', 'widget'], 'afiliados'),
  shortcut('Vantagens', 'fin-advantages', ['beneficios', 'vantagens-novo', 'widget']),
  shortcut('Recargas', 'ui-mobile', ['mobile-kov', 'recarga-celular', 'menu']),
  shortcut('Presentes', 'fin-benefits', ['superapp', 'giftcards', 'menu']),
  {
    textoTituloAgil: 'Bazarin',
    textoIconeAgil: 'fin-kov-store',
    jsonParametroNavegacaoAgil: {
      textoTipoNavegacaoAgil: 'REACT',
      textoDestinoAgil: 'E2EHomeScreen',
      textoPackageDestinoAgil: 'ndp-e2e-qelapp',
    },
  },
];

/**
 * The keys are the ids of the catalogue's highlights. A new highlight needs an entry here, since
 * the code that places banners reads the destination's fields without checking that it exists.
 */
const destinations: Record<string, BannerImage['jsonImagemDestino']> = {
  'semana-da-casa': { textoTipoImagemDestino: 'vantagens' },
  'bons-jogos': { textoTipoImagemDestino: 'gift_cards' },
  'pe-na-estrada': { textoTipoImagemDestino: 'recargas' },
};

/** These pages are available without login. */
export const answers = [
  answerAnyone(findShopHome, () => ({ listaCategoria: categories, listaAcessoAgil: shortcuts, codigoQuestao: '7100' })),
  answerAnyone(findBanners, () => ({
    listaBanner: [
      {
        listaImagem: highlights.map(({ id, title, text }) => ({
          textoEnderecoImagem: pictureAt('destaques', id),
          textoTituloImagem: title,
          textoDescricaoImagem: `${title}. ${text}`,
          jsonImagemDestino: destinations[id],
        })),
      },
    ],
  })),
  answerAnyone(findBrands, ({ body: { textoIdentificadorCategoria: kind = 'others' } }) => ({
    listaMarca: giftCards
      .filter((card) => card.kind === kind)
      .map(({ id, name, tag }) => ({
        textoIdentificadorMarca: id,
        nomeMarca: name,
        textoTagMarca: tag,
        textoEnderecoImagemMarca: pictureAt('marcas', id),
        textoNomeParceiro: 'Presenteia',
      })),
  })),
  answerAnyone(findGiftCards, ({ body: { textoIdentificadorCategoria: kind } }) => ({
    listaItem: giftCards
      .filter((card) => card.kind === kind)
      .map(({ id, name, amounts: [, amount] }) => ({
        textoTituloItem: writeMoney(amount),
        textoDescricaoItem: name,
        textoEnderecoImagemItem: pictureAt('marcas', id),
        textoIdentificadorProdutoItem: `${id}-${amount}`,
        textoIdentificadorMarcaItem: id,
      })),
  })),
  answerAnyone(findOffers, () => ({
    listaOferta: shops.map((shop) => {
      // The whole shop is kept as well, because offerOf derives the offer's code from it. The
      // picture is a path and not a full address, as offerCard expects.
      const { id, name, cashback } = shop;
      return {
        codigoOferta: offerOf(shop),
        textoTituloOferta: name,
        textoUniversalResourceLocatorImagem: `/local/lojas/imagens/${id}.png`,
        valorTipoCashback: cashback,
      };
    }),
  })),
  answerAnyone(findOperators, () => ({ listaOperadora: OPERATORS.map((nome, index) => ({ codigo: index + 1, nome })) })),
  answerAnyone(findCollection, ({ body }) => ({
    listaProduto: (body.numeroColecao === 137 ? products.slice(0, 8) : []).map(wireProduct),
  })),
];
