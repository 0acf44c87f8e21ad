/*
 * Checks how the bank's data becomes cards, shortcuts and headings, mostly by calling the
 * converting functions with small handwritten records. Only the pilot test logs a customer in,
 * because the shortcuts shown there depend on who it is.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { NavigationTypes } from '@/core/navigation';
import { startSandbox } from '@/sandbox';
import { giftCard, offerCard, operatorCard, productCard } from './cards';
import { headerOf, placeOfShortcut } from './home';
import { HomeCategoriaItemID } from './operations';
import { patch } from './shortcuts';

// Vitest takes a function returned by this hook for a cleanup, so void discards what startSandbox
// returns.
beforeEach(() => void startSandbox());

describe('lists from the bank', () => {
  // The title is left out because each case supplies its own.
  const gift = { textoDescricaoItem: 'Ilha', textoIdentificadorProdutoItem: 'P', textoIdentificadorMarcaItem: 'M' };
  // The dot groups thousands and the comma starts the cents, so "R$ 1.250,00" is 125,000 cents and
  // not 125.
  test.each([
    ['R$ 50,00', 5000],
    ['R$ 1.250,00', 125_000],
    ['Sob consulta', undefined],
  ])('a gift card titled %s costs %s cents, without a discount', (textoTituloItem, price) => {
    expect(giftCard({ ...gift, textoTituloItem })).toMatchObject({ price, fullPrice: price });
  });

  test('a product keeps both prices and its promotion, and opens with its own codes', () => {
    // All three codes differ, so mixing up two of them in the target would fail the test.
    const product = {
      textoNomeProduto: 'Bola',
      textoCodigoIdentificadorProduto: '1',
      textoCodigoIdentificadorUnidadeEstoqueProduto: '11',
      textoCodigoNomeVendedorItemProduto: 'varzea',
      textoUniversalResourceLocatorImagemProduto: '',
      valorPrecoOriginalProduto: 99.9,
      valorPrecoFimProduto: 79.9,
      porcentagemCashbackItemProduto: 0,
      listaPromocaoProduto: [{ textoDescricaoPromocaoProduto: '20% de desconto', textoTipoPromocaoProduto: 'secundario' }],
    };
    const { price, fullPrice, target, badge, hasStrongBadge } = productCard(product);
    // The badge is false, not undefined: there is a promotion, but its type is "secundario".
    expect([price, fullPrice, badge, hasStrongBadge]).toEqual([7990, 9990, '20% de desconto', false]);
    expect(target).toMatchObject({
      target: 'E2EProductDetailScreen',
      params: { skuId: '11', productId: '1', sellerId: 'varzea' },
    });
  });

  test('an offer without a picture is still offered', () => {
    const offer = { codigoOferta: 1, textoTituloOferta: 'Livraria', valorTipoCashback: 5 };
    expect(offerCard(offer)).toMatchObject({ label: 'Livraria', image: undefined, cashback: 5 });
  });

  test("an operator's image is found by its name", () => {
    // The file name is the operator's name in lower case and percent-encoded: "ô" becomes %C3%B4
    // and the space %20.
    expect(operatorCard({ codigo: 3, nome: 'Alô Sul' }).image).toMatch(/\/al%C3%B4%20sul-card\.png\?kovCache=20210917$/);
  });
});

describe('shortcuts', () => {
  // It has a route but no journey parameters. For customers in the pilot, patch gives it a screen
  // of the app.
  const cashback = {
    textoTituloAgil: 'Cashback',
    textoIconeAgil: '',
    textoTipoAgil: 'afiliados',
    jsonParametroNavegacaoAgil: { textoRotaAgil: 'OSTREL' },
  };
  // Has neither a type nor a route, so its destination alone must mark it as a screen.
  const marketplace = {
    textoTituloAgil: 'Bazarin',
    textoIconeAgil: '',
    jsonParametroNavegacaoAgil: { textoDestinoAgil: 'E2EHomeScreen' },
  };
  const other = { textoTituloAgil: 'Recargas', textoIconeAgil: '', jsonParametroNavegacaoAgil: {} };

  test.each([
    ['marina', 'in both pilots', ['Cashback', 'Bazarin', 'Recargas'], 'AffiliatesCashbackScreen'],
    ['bento', 'in none', ['Cashback', 'Recargas'], ''],
  ] as const)('for %s, who is %s', async (name, _, titles, target) => {
    // The login must be finished before patch is called, or the result wouldn't be this
    // customer's.
    await startSandbox().logIn(name);
    const shown = patch([cashback, marketplace, other]);
    expect(shown.map(({ textoTituloAgil }) => textoTituloAgil)).toEqual(titles);
    // Cashback comes first in both cases. Outside the pilot it stays a server journey, whose
    // target is empty.
    expect(placeOfShortcut(shown[0]).target).toBe(target);
  });

  test('without a type open the screen or journey that they name, and of a type other than "REACT" their journey', () => {
    expect(placeOfShortcut(marketplace)).toMatchObject({ type: NavigationTypes.SCREEN, target: 'E2EHomeScreen' });
    const jsonParametroTelaAgil = { textoNomeParceiroAgil: 'mobile-kov' };
    // The journey's parameters may come beside the navigation data or inside them, and both must
    // give the same record.
    for (const journey of [{ jsonParametroTelaAgil }, { jsonParametroNavegacaoAgil: { jsonParametroTelaAgil } }])
      expect(placeOfShortcut({ ...other, ...journey })).toMatchObject({
        type: NavigationTypes.OSTREL,
        params: { partnerName: 'mobile-kov' },
      });
    // The comparison is case-sensitive, so "react" isn't a screen. As a route is present too, the
    // destination "Home" is ignored.
    const place = { textoTipoNavegacaoAgil: 'react', textoRotaAgil: 'OSTREL', textoDestinoAgil: 'Home' };
    expect(placeOfShortcut({ ...other, jsonParametroNavegacaoAgil: place })).toMatchObject({ type: 'OSTREL', target: '' });
  });
});

test("a category that the bank doesn't list has no heading", () => {
  // The bank's answer has no list at all here, which is treated like a list without this category.
  expect(headerOf({}, HomeCategoriaItemID.giftCards)).toEqual({});
});
