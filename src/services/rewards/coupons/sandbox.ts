/*
 * Plays the bank's side of the coupon operations for the sandbox, with a small server-described
 * journey and a menu entry beside it. The answers read the shared catalogue and return the raw
 * shape that each operation's `read` expects, not the shape the screens use. Only the customer's
 * marks are written: rating a coupon stores one, and the coupon's detail reads it back. The
 * journey uses the same coupons and the same lookup by code.
 */
import { DateUtil } from '@/core/date';
import type { NavigationRecord } from '@/core/records';
import {
  ANY,
  answer,
  type Bank,
  type Customer,
  catalogue,
  described,
  type JourneyVisit,
  type MenuEntry,
  mainAddressOf,
  refuse,
  type SandboxJourney,
} from '@/sandbox';
import { journeys as journeyRecords } from '../../shared/journeys';
import {
  AvaliacaoCupomCliente,
  BenefitsListLocations,
  ConsultarListaCategorias,
  ConsultarPiloto,
  CouponsDestaques,
  findCoupon,
  ListarCuponsDaCampanha,
  ListarCuponsPorMunicipio,
  ListarEnderecoCliente,
  listarCuponsCashbackVantagens,
  type Mark,
  TipoCampanhas,
} from './operations';

const { coupons, giftCards, pictureAt, shops } = catalogue;
const { goTo, LEAVE, linesOf, screen } = described;

// biome-ignore format: one category a line
const categories = [
  { id: 14, nome: 'Comida', icone: 'kitchen-fork-knife' },
  { id: 13, nome: 'Viagens', icone: 'airplane' },
  { id: 5, nome: 'Bem-estar', icone: 'person' },
  { id: 2, nome: 'Moda', icone: 'hat' },
  { id: 4, nome: 'Casa', icone: 'home-solid' },
  { id: 16, nome: 'Lazer', icone: 'leisure-ticket' },
];

/**
 * Grouped by state, as the bank sends them. The operation flattens this into one town for each
 * municipality, such as Brasília with DF.
 */
const towns = [
  { uf: 'DF', listaMunicipio: ['Brasília'] },
  { uf: 'GO', listaMunicipio: ['Goiânia'] },
  { uf: 'MG', listaMunicipio: ['Jacutinga'] },
];

/**
 * Coupons without a town. The highlights and the journey's list use these, so neither shows an
 * offer tied to one city.
 */
const everywhere = coupons.filter(({ town }) => !town);
const isOfCampaign: Record<number, (coupon: catalogue.Coupon) => boolean> = {
  [TipoCampanhas.todos]: ({ points }) => points !== undefined,
  [TipoCampanhas.ganhePontos]: ({ points }) => points === 'earns',
  [TipoCampanhas.usePontos]: ({ points }) => points === 'uses',
};

/**
 * Renames the catalogue's fields to those of the bank's lists. The picture is the partner's, so
 * coupons of one partner share it.
 */
const listed = ({ id, title, text, partner }: catalogue.Coupon) => ({
  id,
  nomeBeneficio: title,
  textoDescricaoBeneficio: text,
  textoEnderecoImagem: pictureAt('parceiros', partner),
});

/**
 * The code comes from a request body or from journey parameters, so it may be text and is
 * converted first. An unknown code is refused with a 404 and never yields an undefined coupon.
 */
function couponOf(code: unknown) {
  const coupon = coupons.find(({ id }) => id === Number(code));
  if (!coupon) throw refuse(404, 'Este cupom terminou.');
  return coupon;
}

/** All coupons end on the same day. Then the partners renew them. */
function lastDayOf(bank: Bank, last = DateUtil.addDays(bank.startedOn, 60)): Date {
  // Moves on in steps of 60 days from the bank's start until the day lies after the sandbox clock.
  // With the clock 130 days in, it passes 60 and 120 and returns day 180. So a coupon never shows
  // as ended, however far the clock is moved.
  return last > bank.clock.now() ? last : lastDayOf(bank, DateUtil.addDays(last, 60));
}

/**
 * Marks by coupon id, starting empty for each customer. The rating answer writes into the returned
 * object itself, so the detail answer must get that same object to see the mark.
 */
const marksOf = (customer: Customer) => customer.records<Record<number, Mark>>('coupon marks', () => ({}));
/**
 * Looks through shops first and then gift cards, so a shop wins if both have the id. An unknown
 * partner gives an empty name.
 */
const partnerOf = ({ partner }: catalogue.Coupon) => [...shops, ...giftCards].find(({ id }) => id === partner)?.name ?? '';

export const answers = [
  answer(CouponsDestaques, () => ({ listaAtributo: everywhere.slice(0, 6).map(listed) })),
  answer(ConsultarListaCategorias, () => ({ listaAtributo: categories })),
  answer(listarCuponsCashbackVantagens, ({ body: { codigoCategoria } }) => ({
    listaAtributo: coupons.filter(({ category }) => !codigoCategoria || category === codigoCategoria).map(listed),
  })),
  answer(ListarCuponsDaCampanha, ({ body }) => ({
    cuponsCampanha: coupons.filter(isOfCampaign[body.codigoTipoCampanha] ?? (() => false)).map(listed),
  })),
  answer(BenefitsListLocations, () => ({ listaLocalidadeUnidadeFederacao: towns })),
  answer(ListarEnderecoCliente, ({ customer }) => {
    // Without a main address both fields are undefined, and the location screen then asks the
    // customer to choose a city.
    const home = mainAddressOf(customer);
    return { municipio: home?.textoMunicipioEndereco, uf: home?.siglaUf };
  }),
  answer(ListarCuponsPorMunicipio, ({ body }) => ({
    listaAtributo: coupons.filter(({ town }) => town === body.municipio).map(listed),
  })),
  answer(findCoupon, ({ body, customer, bank }) => {
    // Looked up first, so an unknown code is refused before anything is built. A coupon that was
    // never rated gets mark 0, the same as a cleared one.
    const coupon = couponOf(body.codigoBeneficio);
    return {
      titulo: coupon.title,
      descricao: coupon.text,
      textoEnderecoImagem: pictureAt('parceiros', coupon.partner),
      codigoCupom: coupon.code,
      nomeParceiro: partnerOf(coupon),
      dataValidade: DateUtil.format(lastDayOf(bank), 'YYYY-MM-DD'),
      textoRegra: 'Vale uma vez por cliente e não soma com outras ofertas.',
      textoLink: `https://ofertas.kovara.test/cupom/${coupon.id}`,
      codigoTipoAvaliacao: marksOf(customer)[coupon.id] ?? 0,
    };
  }),
  answer(
    AvaliacaoCupomCliente,
    ({ body, customer }) => void Object.assign(marksOf(customer), { [couponOf(body.codBeneficio).id]: body.tipoAvaliacao }),
    { fields: { codBeneficio: ANY, tipoAvaliacao: ANY, mci: ANY } },
  ),
  answer(ConsultarPiloto, ({ customer, body }) => ({
    indicadorPilotoTelaAtivo: body.textoIdentificadorTelaBeneficio === 'novoVantagens' ? 'S' : 'N',
    indicadorClientePiloto: customer.pilots.includes('WIDGET_BENEFICIOS') ? 'S' : 'N',
  })),
];

/**
 * A list item that opens a place elsewhere in the app, unlike the coupons in the same list, which
 * go to a screen of this journey.
 */
const leadingTo = (icon: string, title: string, description: string, place: NavigationRecord) => ({
  icon,
  title,
  description,
  action: { name: 'open', params: place },
});

/**
 * Two fixed links come first, then the coupons. Each coupon passes its code as `codigoBeneficio`,
 * which `detail` reads from the visit.
 */
const list = () =>
  screen('HeaderList', 'Vantagens', {
    headerProps: { title: 'Cashback e cupons para você', description: 'Escolha um cupom e mostre o código na loja.' },
    listProps: {
      items: [
        leadingTo('fin-bank-account', 'Cashback em compras', 'O que já voltou para você', journeyRecords.cashback('menu')),
        leadingTo('pagar-receber', 'Cashback com pontos', 'Troque pontos por dinheiro', journeyRecords.pointsCashback('welcome')),
        ...everywhere.map((coupon) => ({
          image: pictureAt('parceiros', coupon.partner),
          title: coupon.title,
          description: coupon.text,
          action: goTo('cupon', { codigoBeneficio: coupon.id }),
        })),
      ],
    },
  });

/**
 * Rebuilds the coupon from its code alone, as the visit carries nothing else that is used here.
 */
function detail({ params }: JourneyVisit) {
  const { title, text, code } = couponOf(params.codigoBeneficio);
  const news = { icon: 'rewards-gift', title, description: text, lines: linesOf({ Código: code }) };
  return screen('IntroVIZ', 'Cupom', news, { footerParams: { mainButton: { title: 'Concluir', action: LEAVE } } });
}

/**
 * The key `cupon` must stay equal to the name given to `goTo` in `list`, otherwise the coupons
 * there lead nowhere.
 */
export const journeys: SandboxJourney[] = [
  { partnerName: 'beneficios', serviceName: 'vantagens-novo', start: list, screens: { cupon: detail } },
];

export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 4,
    text: 'Vantagens',
    description: 'Cupons, cashback e pontos',
    screen: 'Benefits',
    kinds: ['PF'],
  },
];
