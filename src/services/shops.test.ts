/*
 * Tests the functions that turn the bank's answers into cards, highlights, shortcuts, headings and
 * cashback figures. Many are called directly with small objects made by hand. The tests of the
 * pilots and of the failing request log in to a sandbox first, because their results depend on the
 * customer or on how the sandbox's bank answers. A new sandbox starts before each test, so none
 * sees what another has changed.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { giftCard, operatorCard, productCard } from './offers/cards';
import { headerOf, placeOfShortcut } from './offers/home';
import { HomeCategoriaItemID } from './offers/operations';
import { patch } from './offers/shortcuts';
import { categoryIconName, extractIdFromUrl, parseTitle } from './rewards/affiliates/cards';
import { loadFigures, periodUntil } from './rewards/cashback/figures';
import { LancamentosFuturosCashback } from './rewards/cashback/operations';
import { GravarErroCanal } from './rewards/shared/reported';
import { sectionsOf as storeSections } from './store-home/sections';
import { fileOf, highlightCard } from './widgets/highlights';

// Vitest gives a meaning to what this hook returns, so void keeps the sandbox from being handed
// over.
beforeEach(() => void startSandbox());

describe('what a list of the bank looks like', () => {
  const gift = { textoDescricaoItem: 'Ilha', textoIdentificadorProdutoItem: 'P', textoIdentificadorMarcaItem: 'M' };
  test.each([
    ['R$ 50,00', 5000],
    ['R$ 1.250,00', 125_000],
    ['Sob consulta', undefined],
  ])('a gift card called %s costs %s cents, without a discount', (textoTituloItem, price) => {
    // The dot groups thousands and the comma starts the cents, so "R$ 1.250,00" is 125000. A title
    // without an amount must give undefined and not 0.
    expect(giftCard({ ...gift, textoTituloItem })).toMatchObject({ price, fullPrice: price });
  });

  test('a product keeps both prices, and opens by its own codes', () => {
    const product = {
      textoNomeProduto: 'Bola',
      textoCodigoIdentificadorProduto: '1',
      textoCodigoIdentificadorUnidadeEstoqueProduto: '11',
      textoCodigoNomeVendedorItemProduto: 'varzea',
      valorPrecoOriginalProduto: 99.9,
      valorPrecoFimProduto: 79.9,
    };
    const { price, fullPrice, target } = productCard(product);
    // Prices arrive in reais with a fraction and leave as whole cents. The comparison is exact, so
    // a remainder from the multiplication would fail here.
    expect([price, fullPrice]).toEqual([7990, 9990]);
    expect(target).toMatchObject({
      target: 'E2EProductDetailScreen',
      params: { skuId: '11', productId: '1', sellerId: 'varzea' },
    });
  });

  test("an operator's picture goes by its name", () => {
    // The name is put in small letters before it is encoded: "Alô Sul" becomes "alô sul" and then
    // "al%C3%B4%20sul".
    expect(operatorCard({ codigo: 3, nome: 'Alô Sul' }).image).toMatch(/\/al%C3%B4%20sul-card\.png\?kovCache=20210917$/);
  });

  test('a shop and its category', () => {
    // The percentage is written with a decimal comma. Zero and a missing value both give an empty
    // title, so no card promises 0%.
    expect([parseTitle(5), parseTitle(2.5), parseTitle(0), parseTitle()]).toEqual(['5% de cashback', '2,5% de cashback', '', '']);
    expect([categoryIconName(7), categoryIconName(22)]).toEqual(['ui-pet', 'solid-user']);
    // An address with nothing after the last slash gives an empty text, not undefined.
    expect([extractIdFromUrl('https://a.b/loja/502'), extractIdFromUrl('https://a.b/')]).toEqual(['502', '']);
  });
});

describe('a highlight of the home', () => {
  const image = { textoEnderecoImagem: 'https://x.y/promo/banner.jpg?v=2', textoDescricaoImagem: 'Semana da casa' };

  test('says its place among the others', () => {
    // The index counts from 0 and the spoken place from 1, so index 1 of 5 is read as "2 de 5".
    expect(highlightCard(5)(image, 1).spoken?.label).toBe('Destaque 2 de 5. Semana da casa');
    // The query after the question mark is no part of the file name, and the ending in capitals
    // gives an empty one.
    expect(['https://x.y/promo/banner.jpg?v=2', 'https://x.y/B.PNG'].map(fileOf)).toEqual(['banner.jpg', '']);
  });

  // The kind of the highlight chooses the journey. A coupon also changes the entry point, from
  // "widget" to "cupon", and its number travels as codigoBeneficio.
  test.each([
    [{ textoTipoImagemDestino: 'vantagens' }, { entryPoint: 'widget', requestParams: {} }],
    [
      { textoTipoImagemDestino: 'vantagens', coupon: '7' },
      { entryPoint: 'cupon', requestParams: { codigoBeneficio: '7' } },
    ],
    [{ textoTipoImagemDestino: 'recargas' }, { serviceName: 'recarga-celular' }],
    [{ textoTipoImagemDestino: 'cashback' }, { serviceName: 'extrato-cashback' }],
  ])('with %o leads to %o', (jsonImagemDestino, params) => {
    expect(highlightCard(1)({ ...image, jsonImagemDestino }, 0).target).toMatchObject({ params, loginRequired: true });
  });

  test('opens what the editors wrote after the login', () => {
    // The place to open is a JSON text inside the object. It asks for no login, and the expected
    // target shows that this wish is overruled.
    const jsonImagemDestino = { jsonParametroNavegacaoImagemDestino: '{"type": 1, "target": "Balance", "loginRequired": false}' };
    expect(highlightCard(1)({ ...image, jsonImagemDestino }, 0).target).toMatchObject({ target: 'Balance', loginRequired: true });
  });

  test.each([
    ['an unknown kind', { textoTipoImagemDestino: 'jogos' }],
    [
      'an address that is not encrypted',
      { textoTipoImagemDestino: 'generic', jsonParametroNavegacaoImagemDestino: 'http://x.y' },
    ],
  ])('leads nowhere with %s', (_, jsonImagemDestino) => {
    // In both cases the card is still made; only its target is missing.
    expect(highlightCard(1)({ ...image, jsonImagemDestino }, 0).target).toBeUndefined();
  });
});

describe('shortcuts', () => {
  const cashback = {
    textoTituloAgil: 'Cashback',
    textoTipoAgil: 'afiliados',
    jsonParametroNavegacaoAgil: { textoRotaAgil: 'OSTREL' },
  };
  const marketplace = { textoTituloAgil: 'Bazarin', jsonParametroNavegacaoAgil: { textoDestinoAgil: 'E2EHomeScreen' } };
  // It has no navigation data and belongs to neither pilot, so both customers must see it.
  const other = { textoTituloAgil: 'Recargas' };

  test.each([
    ['marina', 'in both pilots', ['Cashback', 'Bazarin', 'Recargas'], 'AffiliatesCashbackScreen'],
    ['bento', 'in none', ['Cashback', 'Recargas'], ''],
  ] as const)('of %s, who is %s', async (name, _, titles, target) => {
    // patch is given no customer, so the login has to come first for the pilots to be those of the
    // right one.
    await startSandbox().logIn(name);
    const shown = patch([cashback, marketplace, other]);
    expect(shown.map(({ textoTituloAgil }) => textoTituloAgil)).toEqual(titles);
    // The first shortcut is Cashback for both customers. In the pilot it leads to the affiliates'
    // screen; outside it the target is empty.
    expect(placeOfShortcut(shown[0]).target).toBe(target);
  });

  test('of another kind than "REACT" take the road that they name', () => {
    // The kind is written in small letters and so doesn't count as "REACT". The route becomes the
    // type, and the destination "Home" is ignored.
    const place = { textoTipoNavegacaoAgil: 'react', textoRotaAgil: 'OSTREL', textoDestinoAgil: 'Home' };
    expect(placeOfShortcut({ ...other, jsonParametroNavegacaoAgil: place })).toMatchObject({ type: 'OSTREL', target: '' });
  });
});

test('a section keeps its own heading until the bank names it; the featured games never have one', () => {
  const named = (codigoIdentificadorCategoria: number) => ({ codigoIdentificadorCategoria, textoTituloCategoria: 'Do banco' });
  const home = { listaCategoria: [named(HomeCategoriaItemID.gamerArea), named(HomeCategoriaItemID.featuredGames)] };
  // The store page keeps its rows even if the bank doesn't send them, so giftCards is in this list
  // although home names only two others.
  const titles = Object.fromEntries(storeSections(home).map(({ id, title }) => [id, title]));
  // The games get a title from the bank as well, and it must not appear.
  expect(titles).toMatchObject({ giftCards: 'Cartões-presente', gamerArea: 'Do banco', featuredGames: undefined });
  expect(headerOf({}, HomeCategoriaItemID.giftCards)).toEqual({});
});

describe('cashback', () => {
  test.each([
    ['2024-02-29', 3, [11, 2023, 2, 2024]],
    ['2024-05-31', 2, [3, 2024, 5, 2024]],
    ['2024-01-10', 2, [11, 2023, 1, 2024]],
  ])('on %s, %s months back', (day, months, [mesInicio, anoInicio, mesFim, anoFim]) => {
    // Noon without a time zone is local time, so the day can't shift; a date alone would be read
    // as UTC and could fall on the day before. Three months back from February 2024 is November
    // 2023, which is why the start needs its own year.
    expect(periodUntil(new Date(`${day}T12:00`), months)).toEqual({ mesInicio, anoInicio, mesFim, anoFim });
  });

  test('a figure that was not told is no zero, and the bank hears of the failure', async () => {
    const { bank, logIn } = startSandbox();
    await logIn('marina');
    const heard: string[] = [];
    const handle = bank.handle;
    // Only listens: it notes the endpoint named in each error report and passes every letter on to
    // the handler kept above.
    bank.handle = (letter) => {
      if (letter.url.endsWith(GravarErroCanal.path)) heard.push(JSON.parse(letter.text).endPoint);
      return handle(letter);
    };
    // The request fails until the function returned here is called.
    const mend = bank.misbehave(LancamentosFuturosCashback, 'fail');
    await expect(loadFigures(KovUser.serverNow(), 3)).rejects.toThrow();
    // The report may arrive after loadFigures has already failed, so the list is polled.
    await expect.poll(() => heard).toEqual([expect.stringMatching(/lancamentos-futuros$/)]);
    mend();
    // The same call works again once the bank answers, which shows that the failure alone caused
    // the rejection. 1176 cents are the R$ 11,76 due.
    expect(await loadFigures(KovUser.serverNow(), 3)).toMatchObject({ pending: 1176 });
  });
});
