/*
 * Checks which sections sectionsOf makes from the bank's category ids, and in which order.
 */
import { expect, test } from 'vitest';
import { HomeCategoriaItemID } from '../offers/operations';
import { sectionsOf } from './sections';

test('the bank chooses the sections and their order, and one that we don’t know never leaves the page empty', () => {
  const shown = (...ids: number[]) =>
    sectionsOf({ listaCategoria: ids.map((id) => ({ codigoIdentificadorCategoria: id, textoTituloCategoria: '' })) }).map(
      ({ id }) => id,
    );
  const { giftCards, store } = HomeCategoriaItemID;
  expect(shown(giftCards, 901, store)).toEqual(['giftCards', 'quickAccess', 'store']);
  // Two unknown ids leave nothing to show, which must give the same page as sending no ids.
  expect(shown(901, 902)).toEqual(shown());
  expect(shown()).toContain('phoneCreditRecharge');
});
