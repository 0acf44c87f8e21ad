/*
 * Tests the marketplace against the sandbox bank, from single requests to whole screens. Before
 * each test a new sandbox starts, a gateway is put before its bank to change chosen answers, and
 * sent begins empty. Most tests then enter a screen as a customer, act on it through its visible
 * texts or labels, and check what is shown or what was sent last. A few call a function directly
 * with a mocked navigation or plain values.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import '@/bundles/ndp-e2e-qelapp';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES, KovApplicationContext } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { CONNECTION_ERROR_MESSAGE, KovError, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { registerJourneyOpener } from '@/core/ports';
import { field, prepareStage, press, pressLabel, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, type Gateway, lostAfter, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { addToCart, applyCoupon, changeItem, findCart } from './cart/operations';
import { priceOfFreight, togetherOf } from './freight/options';
import { searchWithFilter } from './shared/actions';
import { onValidateError } from './shared/errors';
import { MarketplaceService } from './shared/MarketplaceService';
import { findCategories, findProduct, findProducts, findStores, quoteFreight, quotePublicFreight } from './shared/operations';

// Registered at module level, so that the base bundle exists before the first test enters any
// bundle.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
/**
 * Letters in the order in which they were sent. A body is parsed from JSON, or stays the empty
 * value it was if the letter has no text.
 */
let sent: { path: string; body: unknown }[];
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
  sent = [];
  // The recorder wraps the handle that is in place after standBefore and returns its result
  // untouched, so recording changes no answer.
  const { handle } = sandbox.bank;
  sandbox.bank.handle = (letter) => {
    sent.push({ path: new URL(letter.url).pathname, body: letter.text && JSON.parse(letter.text) });
    return handle(letter);
  };
});
/**
 * Takes the newest letter to the path, as some tests send several. Without one it gives undefined,
 * so a check inside waitFor fails and is tried again until the letter is there.
 */
const lastTo = ({ path }: { path: string }) => sent.findLast((each) => each.path === path)?.body;

/**
 * The sku and the seller have to belong together in the sandbox catalogue, because productAt looks
 * for both at once.
 */
const mug = { skuId: '401241', productId: '40124', sellerId: 'casa-jatoba' };
/**
 * marina is served as an adult, while lia is refused for being under 18. The login is handed over
 * as a callback, so enterBundle decides when it runs.
 */
const enter = (name: 'marina' | 'lia', screen: string, params = {}, bundle = BUNDLES.MARKETPLACE) =>
  enterBundle(bundle, () => sandbox.logIn(name), screen, params);

describe('requests to the servers', () => {
  test('a search without text, and one in two categories', async () => {
    // Positions count from 1 and include both ends, so this asks for the first twenty. The three
    // texts go out as empty strings, and toEqual would notice any further field with a value.
    await MarketplaceService.searchProducts(1, 20);
    expect(lastTo(findProducts)).toEqual({
      textoPesquisaProduto: '',
      textoCodigoCategoriaPesquisa: '',
      textoTipoOrdemPesquisa: '',
      codigoPosicaoInicioCatalogo: 1,
      codigoPosicaoFimCatalogo: 20,
    });
    // Several categories travel as one text joined with slashes, which the sandbox splits again.
    await MarketplaceService.searchProducts(1, 20, 'tv', '', ['10', '20']);
    expect(lastTo(findProducts)).toMatchObject({ textoCodigoCategoriaPesquisa: '10/20' });
    await MarketplaceService.getStores();
    expect(lastTo(findStores)).toEqual({ codigoPosicaoInicio: 1, codigoPosicaoFim: 10 });
  });

  test('shipping costs, for visitors with their own address', async () => {
    // Nobody is logged in yet, so the quote goes to the public operation; after the login the same
    // call goes to quoteFreight. Both spellings of the CEP are reduced to their digits:
    // '12.345-678' and '12345-678' become '12345678'.
    await MarketplaceService.getCepValues('12.345-678', mug.sellerId, 1, mug.skuId);
    expect(lastTo(quotePublicFreight)).toMatchObject({ textoCepEndereco: '12345678', quantidadeProduto: 1 });
    await sandbox.logIn('marina');
    await MarketplaceService.getCepValues('12345-678', mug.sellerId, 1, mug.skuId);
    expect(lastTo(quoteFreight)).toMatchObject({ textoCepEndereco: '12345678' });
  });
});

test.each([
  [BUNDLES.MARKETPLACE, 'push'],
  [BUNDLES.IMOBILIARIO, 'navigate'],
] as const)('in the bundle %s a search shows its list with "%s", and is reported', (bundle, way) => {
  // Makes isCurrentBundle true for the bundle of this row alone, without entering it.
  vi.spyOn(KovApplicationContext, 'isCurrentBundle').mockImplementation((name) => name === bundle);
  const navigation = { push: vi.fn(), navigate: vi.fn() };
  searchWithFilter({ text: 'tv', selectedCategories: ['3', '7'] }, navigation as unknown as Navigation);
  const params = expect.objectContaining({ searchString: 'tv', selectedCategories: ['3', '7'], hasSearch: true });
  expect(navigation[way]).toHaveBeenCalledExactlyOnceWith('E2EListScreen', params);
  // Categories are reported with a comma, '3,7', unlike the slash in requests. arrayContaining
  // lets the reported event hold more than these four entries.
  const event = ['E2EHEADER_BAR', 'CLICK', 'E2EHEADER_BAR||FILTRA_CATEGORIAS_TEXTO', { texto: 'tv', categorias: '3,7' }];
  expect(sandbox.phone.reported).toContainEqual(expect.arrayContaining(event));
  // Gives back the real check, as later tests enter real bundles.
  vi.mocked(KovApplicationContext.isCurrentBundle).mockRestore();
});

// The first message contains both texts and still counts as a connection error, so the connection
// has to win over the timeout.
test.each([
  [`${TIMEOUT_ERROR_MESSAGE} ${CONNECTION_ERROR_MESSAGE}`, 'CONNECTION_ERROR', 'E2ENoConnectionScreen'],
  [TIMEOUT_ERROR_MESSAGE, 'TIMEOUT_ERROR', undefined],
  ['Outra coisa', 'WISE_UNDEFINED', undefined],
  [undefined, 'WISE_UNDEFINED', undefined],
])('an error with the message "%s" is %s', (message, kind, shown) => {
  const navigate = vi.fn();
  expect(onValidateError({ navigate } as unknown as Navigation, message ? new KovError(message) : undefined)).toBe(kind);
  // If navigate wasn't called, calls[0] is undefined, and so is the result. The last three rows
  // expect just that: their errors are named but open no screen.
  expect(navigate.mock.calls[0]?.[0]).toBe(shown);
});

test('parcels are only sent together with a shipping method that all of them have', () => {
  const option = (textoTipoFrete: string, valorFrete: number, quantidadeDiasEntrega: number) => ({
    textoTipoFrete,
    valorFrete,
    quantidadeDiasEntrega,
  });
  // Econômica is the one method that both parcels have, so Expressa is dropped. Prices add up and
  // the longer delivery counts, 8 of 5 and 8 days. In floating point 0.1 + 0.2 gives
  // 0.30000000000000004, which toEqual would refuse, so togetherOf has to bring the sum back to
  // 0.3.
  const together = togetherOf([[option('Econômica', 0.1, 5), option('Expressa', 20, 1)], [option('Econômica', 0.2, 8)]]);
  expect(together).toEqual([option('Econômica', 0.3, 8)]);
  expect([option('', 0, 1), option('', 12.5, 1)].map(priceOfFreight)).toEqual(['Grátis', 'R$ 12,50']);
});

test('other bundles open a product within the home loans; customers under 18 see none', async () => {
  await enter('marina', 'E2EProductDetailScreen', mug, BUNDLES.IMOBILIARIO);
  await see('Caneca Boa Prosa, 350 ml');
  await type('Digite o CEP', '12345678');
  // Bare digits were typed; the field itself adds the dot and the dash.
  expect(await field('Digite o CEP')).toHaveProperty('value', '12.345-678');
  await see('Econômica');
  // The answer changes after the first quote has been shown. The next CEP differs in its last
  // digit, so a new quote is needed and meets the 417.
  gateway.at(quoteFreight, answering(417));
  await type('Digite o CEP', '12345670');
  await see(/^Vimos que você ainda não/);
  // Here the refusal already comes with the product, so its page gives the reason in place of the
  // product.
  await enter('lia', 'E2EProductDetailScreen', mug);
  await see('Este serviço é para maiores de 18 anos');
});

// In both rows the bank does add the product, but the app gets no cart back: once it reads just a
// message, once nothing at all. The cart shown at the end therefore can't come from that answer.
test.each<[string, Gateway]>([
  ['if the bank only confirms that', (pass) => pass().then(() => answering(200, { textoMensagem: 'Adicionado' })(pass))],
  ['if its answer gets lost', lostAfter],
])('whoever has added a product sees it in the cart, even %s', async (_, how) => {
  gateway.at(addToCart, how);
  await enter('marina', 'E2EProductDetailScreen', mug);
  await press('Adicionar ao carrinho');
  await press('Ver carrinho');
  await see('Resumo');
  await field('Carrinho, 1 item');
});

test('customers who are refused their cart read why, and not that it is empty', async () => {
  // A 422 with a text is shown in the bank's own words. The 417 further down brings no text here
  // and leads to the explanation about age.
  gateway.at(findCart, answering(422, { error: 'Carrinho em revisão' }));
  await enter('marina', 'E2ECartScreen');
  await see('Carrinho em revisão');
  gateway.at(findCart, answering(417));
  await enter('marina', 'E2ECartScreen');
  await see(/ainda não/);
});

test('if the connection breaks while the customer scrolls through a list, they are told so', async () => {
  await enter('marina', 'E2EListScreen');
  await see('Carregar mais');
  // Replaced once the first page is on the screen, so it's the request for more products that
  // fails and not the opening of the list.
  gateway.at(findProducts, () => Promise.reject(new Error('The connection dropped')));
  await press('Carregar mais');
  await see('Sem acesso à internet.');
});

test('an expired login leads to the journey that explains it, whatever the bank calls it', async () => {
  const openJourney = vi.fn((_: object) => true);
  registerJourneyOpener(openJourney);
  // The status 401 leads to the journey; the wording of the error plays no part in it.
  gateway.at(findProducts, answering(401, { error: 'Sessão inválida' }));
  await enter('marina', 'E2EListScreen');
  // The opener is called some time after the list was refused. Until then lastCall is undefined
  // and waitFor tries again.
  await waitFor(() => expect(openJourney.mock.lastCall?.[0]).toMatchObject({ entryPoint: 'erro-sessao' }));
});

test('quick changes of a quantity are sent as one, even if the customer leaves', async () => {
  await sandbox.logIn('marina');
  // Fills the cart through the service, so that the screen starts with one mug.
  await MarketplaceService.addProductToCart(mug.skuId, mug.sellerId, 1);
  await enter('marina', 'E2ECartScreen');
  const more = await field(/^Aumentar a quantidade/);
  // Nothing is awaited between these two clicks, so the second comes before the first change could
  // be sent.
  fireEvent.click(more);
  fireEvent.click(more);
  // Changes are held back until the clicks pause. Then one request carries the final quantity, 1 +
  // 2 = 3, and the total becomes 3 × 29,90 = 89,70.
  expect(gateway.sent(changeItem)).toBe(0);
  await see('R$ 89,70');
  expect(lastTo(changeItem)).toMatchObject({ codigoPosicaoItemCarrinho: 0, quantidadeProduto: 3 });
  // Leaving right after this click must not lose the change that is still held back. The request
  // carries the new quantity, 4, and not a step of one, and it's the second request for three
  // clicks.
  fireEvent.click(more);
  await pressLabel('Voltar');
  await waitFor(() => expect(lastTo(changeItem)).toMatchObject({ quantidadeProduto: 4 }));
  expect(gateway.sent(changeItem)).toBe(2);
});

test('what the shops send may be out of the ordinary: a product that is gone, too many in the cart, a coupon above the total', async () => {
  // The bank answers with success but an empty record. isProduct turns it down, so findProduct
  // throws the message seen here, and without a product the footer has no button.
  gateway.at(findProduct, answering(200, {}));
  await enter('marina', 'E2EProductDetailScreen', mug);
  await see('Este produto não está mais à venda.');
  expect(screen.queryByText('Adicionar ao carrinho')).toBeNull();

  const item = { textoNomeProduto: 'Caneca', textoNomeVendedor: 'Jatobá', quantidadeProduto: 60, valorPrecoFimProduto: 1 };
  // The discount is larger than the total: 60 − 80 would be −20, but the screen has to show 0,00.
  gateway.at(findCart, answering(200, { listaItemCarrinho: [item], valorTotalProduto: 60, valorDesconto: 80 }));
  await enter('marina', 'E2ECartScreen');
  await see(/^R\$\s0,00$/);
  await pressLabel(/^Diminuir a quantidade/);
  // One step down from 60 gives 50 and not 59, because the quantity is also brought down to the
  // highest one allowed.
  await field('Quantidade: 50');
  // Only the answer to findCart was replaced. The cart in the bank holds no such item, so the
  // change ends with this message.
  await see('Este produto saiu do carrinho.');
});

test('a coupon is applied, expired, unknown, or refused without a message', async () => {
  await sandbox.logIn('marina');
  await MarketplaceService.addProductToCart(mug.skuId, mug.sellerId, 1);
  await enter('marina', 'E2ECartScreen');
  const apply = async (code: string) => {
    await type('Cupom de desconto', code);
    await press('Aplicar');
  };
  await apply('VERAO20');
  await see('Cupom expirado');
  await apply('nada');
  await see('Cupom inválido');
  // Without a text from the bank the app shows its own message, which has to be closed before the
  // next attempt.
  gateway.at(applyCoupon, answering(422));
  await apply('BEMVINDO10');
  await see('Ocorreu um problema ao adicionar o cupom de desconto');
  await press(/^entendi$/i);
  // Without a second argument the replacement is taken away, and the bank answers again.
  gateway.at(applyCoupon);
  // Only the bank decides whether capitals matter.
  await apply('BemVindo10');
  // Ten percent of one mug at 29,90.
  await see('− R$ 2,99');
  expect(lastTo(applyCoupon)).toEqual({ textoCodigoCupom: 'BemVindo10' });
});

test('one pilot hides the coupons on the home, another one those in the cart', async () => {
  // The pilots are read from this array, so a push counts from the next time a screen is entered.
  const { pilots } = sandbox.bank.customers.marina;
  await sandbox.logIn('marina');
  await MarketplaceService.addProductToCart(mug.skuId, mug.sellerId, 1);
  await enter('marina', 'E2EHomeScreen');
  await see('Resgate seu cupom');
  pilots.push('ne2eOcultaCupomHome');
  await enter('marina', 'E2EHomeScreen');
  // Waits for another section first. Otherwise the coupon card might be absent simply because
  // nothing has been drawn yet.
  await see('Lojas do Bazarin');
  expect(screen.queryByText('Resgate seu cupom')).toBeNull();
  await enter('marina', 'E2ECartScreen');
  await field('Cupom de desconto');
  // The pilot for the home is still on at this point, and the check before this line has shown
  // that it leaves the coupon field in the cart alone.
  pilots.push('ne2eOcultaCupomCarrinho');
  await enter('marina', 'E2ECartScreen');
  await see('Resumo');
  expect(screen.queryByLabelText('Cupom de desconto')).toBeNull();
});

test('without the categories customers still see the products, but under 18 only the reason', async () => {
  // A server error for the categories costs just the tiles: the products appear, and the footer
  // says that something wasn't loaded.
  gateway.at(findCategories, answering(503));
  await enter('marina', 'E2EHomeScreen');
  await see('Mais vendidos');
  await see('Dados não carregados');
  // Each turn first gives findCategories its normal answer back and then refuses one operation.
  // The first turn thereby lifts the 503, and the second lifts the 417 of the first, so that the
  // product search alone refuses.
  for (const refused of [findCategories, findProducts]) {
    gateway.at(findCategories);
    gateway.at(refused, answering(417));
    await enter('marina', 'E2EHomeScreen');
    await see(/ainda não/);
    for (const absent of ['Mais vendidos', 'Dados não carregados']) expect(screen.queryByText(absent)).toBeNull();
  }
});
