import type { Item, Params } from '@/templates/description/configuration';
import type { Customer } from '../bank/customers';
import { writeMoney } from '../bank/money';
import { refuse } from '../bank/requests/refuse';
import { drawBanner } from '../documents/banner';
import { done, goTo, type JourneyVisit, linesOf, type SandboxJourney, screen, sheetOf } from './describe';
import { payingAccount, paymentScreen } from './paying';
import { buy, orderScreens, ordersOf, returning } from './shop-orders';

const TITLE = 'Lojinha Kov';

const picture = (ground: string, path: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-8 -8 40 40"><rect x="-8" y="-8" width="40" height="40" rx="10" fill="${ground}"/>
    <path d="${path}" fill="none" stroke="#0B4A55" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/></svg>`,
  )}`;

// biome-ignore format: one product a line
const products = [
  { name: 'fone', label: 'Fone sem fio', kind: 'tecnologia', price: 12_990, about: 'Vinte horas de música com uma carga.', image: picture('#E2F0F0', 'M3 15v-3a9 9 0 0 1 18 0v3M3 14h4v7H3zM17 14h4v7h-4z') },
  { name: 'carregador', label: 'Carregador portátil', kind: 'tecnologia', price: 8990, about: 'Carrega um celular três vezes.', image: picture('#FFF3DA', 'M6 2h12v20H6zM13 7l-3 5h4l-3 5') },
  { name: 'caneca', label: 'Caneca térmica', kind: 'casa', price: 4990, about: 'O café fica quente por quatro horas.', image: picture('#FBE9E6', 'M4 6h12v14H4zM16 9h4v7h-4') },
];
const ways = [
  { id: 'normal', label: 'Normal', description: 'Em até 7 dias úteis', days: 7, price: 0 },
  { id: 'expressa', label: 'Expressa', description: 'Em até 2 dias úteis', days: 2, price: 1990 },
];

const favouritesOf = (customer: Customer) => customer.records('shop favourites', () => new Set<string>());
const steps = (currentStep: number) => ({
  stepper: {
    steps: [{ title: 'Sacola' }, { title: 'Entrega' }, { title: 'Pagamento' }],
    currentStep,
    compact: true,
    compactShowDefaultTitle: true,
  },
});

function showcase({ params: { categoria = 'tudo' }, customer }: JourneyVisit) {
  const rowOf = ({ name, label, price, image }: (typeof products)[number]) => ({
    label,
    image,
    value: writeMoney(price),
    action: goTo('product', { name }),
  });
  const options = Object.entries({ tudo: 'Tudo', tecnologia: 'Tecnologia', casa: 'Casa' }).map(([id, label]) => ({ id, label }));
  const banner = drawBanner({ title: 'Frete grátis', text: 'Na entrega normal', ground: '#FFF3DA', accent: '#FFB938' });
  const liked = products.filter(({ name }) => favouritesOf(customer).has(name));
  const [offer] = products;
  const own = { type: 'navigation', label: 'Meus pedidos', icon: 'rewards-gift', lineAction: goTo('orders') };
  const items: Item[] = [
    ...(ordersOf(customer).length > 0 ? [own] : []),
    { type: 'carousel', carouselImages: [{ uri: banner, accessibilityLabel: 'Frete grátis na entrega normal' }] },
    {
      type: 'selectButtons',
      selectButton: { name: 'categoria', title: 'Categoria', checkedIds: [categoria], options, action: { name: 'refresh' } },
    },
    { type: 'productCards', products: products.filter(({ kind }) => [kind, 'tudo'].includes(categoria)).map(rowOf) },
    ...(liked.length > 0 ? [{ type: 'subtitle', title: 'Seus favoritos' }] : []),
    ...liked.map((product) => ({ type: 'product', ...rowOf(product) })),
    { type: 'title', hint: 'Oferta da semana', title: offer.label },
    {
      type: 'saleInfo',
      tag: '19% de desconto',
      oldPrice: writeMoney(15_990),
      price: writeMoney(offer.price),
      conditions: 'À vista, com o saldo da conta',
    },
    {
      type: 'navigation',
      label: 'Ver a oferta',
      icon: 'rewards-gift',
      lineAction: goTo('product', { name: offer.name }),
      extraBottomMargin: true,
    },
    {
      type: 'navigation',
      label: 'Ler a etiqueta de um produto',
      icon: 'qr-code-reader',
      lineAction: { name: 'readQrCode', params: { name: 'etiqueta', action: goTo('product') } },
    },
    {
      type: 'infoBox',
      kind: 'info',
      message: 'Loja do banco de testes',
      description: 'O dinheiro sai da conta, mas nada é entregue.',
    },
    {
      type: 'extraInformation',
      title: 'Trocas e devoluções',
      text: 'Você tem <b>sete dias</b> depois da entrega para desistir.',
    },
    { type: 'textField', title: 'Quem vende', text: 'Parceiros escolhidos pelo Kovara.' },
    { type: 'caption', text: 'Preços válidos enquanto houver estoque.' },
  ];
  const welcome = {
    icon: 'fin-kov-store',
    title: 'Boas-vindas à Lojinha',
    text: 'Compre com o saldo da sua conta, sem digitar cartão.',
  };
  return screen('ItemListVIZ', TITLE, { items }, { screenParams: { overlay: 'welcome', bottomSheets: { welcome } } });
}

function product({ params: { etiqueta, name = etiqueta?.replace(/^lojinha:/, ''), isFavorite }, customer }: JourneyVisit) {
  const shown = products.find((each) => each.name === name);
  if (!shown) throw refuse(404, etiqueta ? 'Este código não é de um produto da Lojinha.' : 'Este produto saiu da loja.');
  const favourites = favouritesOf(customer);
  if (isFavorite !== undefined) favourites[isFavorite ? 'add' : 'delete'](name);
  const likable = { title: shown.label, paragraph: shown.about, enableFavoriteButton: true, favoriteAction: { name: 'refresh' } };
  const items: Item[] = [
    {
      type: 'titleAndParagraphLikable',
      titleAndParagraphLikable: { ...likable, favoriteButtonValue: favourites.has(name) ? 'Sim' : 'Não' },
    },
    {
      type: 'tags',
      tags: [
        { label: 'Em estoque', type: 'success' },
        { label: 'Frete grátis', type: 'highlight' },
      ],
    },
    { type: 'contentLine', line: { image: shown.image, label: 'Garantia', auxiliarLines: ['Um ano, pelo fabricante'] } },
    { type: 'contentLine', line: { icon: 'undo', label: 'Devolução', action: sheetOf('returns'), lastItem: true } },
    ...(shown.kind === 'tecnologia'
      ? [
          { type: 'sectionTitle', title: 'Funciona com' },
          { type: 'devices', devices: [{ mobile: true, tablet: true }] },
        ]
      : []),
    { type: 'accordion', title: 'O que vem na caixa', text: 'O produto e o manual, em português.' },
    { type: 'formItems', items: [{ type: 'checkbox', name: 'presente', label: 'Embrulhar para presente' }] },
  ];
  const returns = { title: 'Devolução', text: 'Você tem sete dias depois da entrega para desistir, sem custo.' };
  const footerParams = {
    type: {
      type: 'sticky',
      stickyFooterType: 'price',
      isStickyFooterEnabled: true,
      label: 'À vista',
      value: writeMoney(shown.price),
    },
    mainButton: { title: 'Comprar', action: goTo('bag', { name }) },
  };
  const contentLinesProps = [{ title: 'Ficha', items: linesOf({ Código: name.toUpperCase(), Vendedor: 'Parceiro do Kovara' }) }];
  return screen('ContentVIZ', TITLE, { items, contentLinesProps }, { screenParams: { bottomSheets: { returns } }, footerParams });
}

function bag({ params: { name, presente } }: JourneyVisit) {
  const rowOf = ({ name, label, price, image }: (typeof products)[number], quantity: number) => ({
    type: 'product',
    name,
    label,
    price,
    image,
    quantity,
    maxQuantity: 5,
  });
  const rows = [
    ...products.filter((each) => each.name === name).map((each) => rowOf(each, 1)),
    { type: 'title', title: 'Leve também' },
    ...products.filter((each) => each.name !== name).map((each) => rowOf(each, 0)),
    { type: 'secondaryButton', label: 'Voltar à loja', action: { name: 'reset', params: { goToFirstScreen: true } } },
  ];
  const action = goTo('delivery', { presente });
  const footerParams = {
    mainButton: { title: 'Continuar', action: { ...action, params: { ...action.params, loadingStyle: 'overlay' } } },
  };
  return screen('ProductList', 'Sacola', { products: rows, globalVariable: 'sacola' }, { screenParams: steps(1), footerParams });
}

function readBag({ sacola = {}, entrega }: Params) {
  const bought = products.filter(({ name }) => sacola[name] >= 1);
  if (bought.length === 0) throw refuse(422, 'Sua sacola está vazia', { providencia: 'Escolha pelo menos um produto.' });
  const subtotal = bought.reduce((sum, { name, price }) => sum + price * sacola[name], 0);
  const way = ways.find(({ id }) => id === entrega) ?? ways[0];
  const facts = {
    ...Object.fromEntries(bought.map(({ name, label }) => [label, `${sacola[name]} un.`])),
    Entrega: way.description,
  };
  return { subtotal, total: subtotal + way.price, facts, days: way.days };
}

function delivery({ params, customer }: JourneyVisit) {
  const rows = [
    {
      type: 'subsection',
      title: 'Quem recebe',
      items: [{ icon: 'home', label: customer.mainHolder.name, description: 'No endereço do seu cadastro' }],
    },
    { type: 'shipment', name: 'entrega', label: 'Como você quer receber?', options: ways },
    { type: 'divider' },
    { type: 'paragraph', size: 'small', text: params.presente ? 'Vai embrulhado para presente.' : 'O prazo conta do pagamento.' },
    { type: 'link', label: 'E se eu não estiver em casa?', action: sheetOf('away') },
  ];
  const away = { title: 'Três tentativas', text: 'Depois da terceira, o pedido espera por você na agência dos correios.' };
  return screen(
    'DeliveryDetails',
    'Entrega',
    { products: rows, fixedfooterParams: { showFooter: true, subtotal: readBag(params).subtotal } },
    {
      screenParams: { ...steps(2), bottomSheets: { away } },
      footerParams: { type: { type: 'multiline' }, mainButton: { title: 'Continuar', action: goTo('payment', params) } },
    },
  );
}

function payment({ params }: JourneyVisit) {
  const { total, facts } = readBag(params);
  const { parameters } = paymentScreen(total, facts, params, 'Você pode desistir em até sete dias depois da entrega.', {
    payee: TITLE,
  });
  return { parameters: { ...parameters, screenParams: { ...parameters?.screenParams, ...steps(3) } } };
}

function pay(visit: JourneyVisit) {
  const { total, facts, days } = readBag(visit.params);
  buy(visit, { from: payingAccount(visit), total, facts }, days);
  return done('Compra feita', { amount: writeMoney(total), lines: linesOf(facts), again: 'Voltar à loja' });
}

export const shop: SandboxJourney = {
  partnerName: 'mobile-kov',
  serviceName: 'lojinha',
  offer: { title: TITLE, description: 'Compre com o saldo da conta', icon: 'fin-kov-store' },
  start: showcase,
  screens: { product, bag, delivery, payment, ...orderScreens },
  orders: { pay, ...returning },
};
