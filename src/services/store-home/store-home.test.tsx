/*
 * Tests the shop's home page at two levels: once rendered against the sandbox bank with two
 * requests failing, and once as the plain list that sectionsOf builds from the bank's answer. The
 * rendered test follows the page from its fallback content through the error reports to a
 * successful retry.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, test } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import { layOutAtOnce } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { findShopHome, HomeCategoriaItemID } from '../offers/operations';
import { LancamentosFuturosCashback } from '../rewards/cashback/operations';
import StoreHome from './StoreHome';
import { sectionsOf } from './sections';

layOutAtOnce();
beforeEach(() => forgetAnswers());

test("if the bank doesn't answer, the shop has built-in sections and shortcuts; the cashback isn't shown as zero, and is loaded on the next attempt", async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  bank.misbehave(findShopHome, 'fail');
  // Only this failure is kept in a variable, because only the cashback has to recover later;
  // findShopHome goes on failing to the end.
  const mend = bank.misbehave(LancamentosFuturosCashback, 'fail');
  const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <StoreHome route={{ name: 'StoreHome', params: {} }} navigation={{} as Navigation} />
    </SafeAreaProvider>,
  );
  await screen.findByText('Lojas com cashback');
  await screen.findByText('Recargas');
  const retry = await screen.findByText('Tentar de novo');
  // Must come after the retry button has been found: queryByText looks only once, so earlier it
  // could pass merely because nothing had loaded yet.
  expect(screen.queryByText(/R\$\s0,00/)).toBeNull();
  const regions = phone.reported.flat().filter((text) => /^StoreHome_Error/.test(String(text)));
  expect(regions).toEqual(['StoreHome_Error', 'StoreHome_Error_balance']);
  mend();
  fireEvent.click(retry);
  await screen.findByText(/R\$\s11,76/);
});

test('a section keeps its built-in heading until the bank sends one; the featured games only have a link to all of them', () => {
  const menu = { textoNomeParceiroHeader: 'superapp', textoNomeServicoHeader: 'giftcards', textoPontoEntradaHeader: 'menu' };
  const named = (codigoIdentificadorCategoria: number) => ({
    codigoIdentificadorCategoria,
    textoTituloCategoria: 'Do banco',
    jsonParametroNavegacaoHeader: { textoTipoNavegacaoHeader: 'OSTREL', jsonParametroTelaHeader: menu },
  });
  const home = { listaCategoria: [named(HomeCategoriaItemID.gamerArea), named(HomeCategoriaItemID.featuredGames)] };
  // Keyed by id, so that the expectations don't depend on the order of the sections. giftCards is
  // missing from the bank's answer above and therefore has to show its built-in heading.
  const sections = Object.fromEntries(sectionsOf(home).map((section) => [section.id, section]));
  expect(sections).toMatchObject({
    giftCards: { title: 'Cartões-presente' },
    gamerArea: { title: 'Do banco' },
    featuredGames: { title: undefined, actions: [{ label: 'Ver tudo' }] },
  });
});
