/*
 * Checks the search match with a table of term, texts and expected result.
 */
import { describe, expect, it } from 'vitest';
import { matchesText } from './matchesText';

describe('matchesText', () => {
  // "12034" finds "R$ 120,34" because punctuation is dropped on both sides; ".*" keeps nothing to
  // search for, so it matches.
  it.each([
    ['', ['Conta de luz'], true],
    ['  CONTA   de ', ['Conta de luz'], true],
    ['pao', ['Padaria', 'Pão de Açúcar'], true],
    ['pão', ['PAO'], true],
    ['12034', ['R$ 120,34'], true],
    ['(', ['Pix (enviado)'], true],
    ['.*', ['a'], true],
    ['lu.', ['Conta de luz'], true],
    ['l.z', ['Conta de luz'], false],
    ['gás', ['Conta de luz', null, undefined], false],
  ])('"%s" in %o: %s', (term, texts, found) => {
    expect(matchesText(term, ...texts)).toBe(found);
  });
});
