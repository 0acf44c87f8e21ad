/*
 * Checks how menuTree filters and numbers entries. The bundle is imported for its side effect,
 * because menuTree looks up the known screens there.
 */
import { expect, test } from 'vitest';
import '@/bundles/qel-contas-exterior-qelapp';
import { menuTree } from './menu';

test('the menu only opens screens of this bundle, and knows the group of each entry', () => {
  const leaf = (acao: string) => ({ texto: acao, acao });
  const group = (...subitemDeMenu: object[]) => ({ texto: 'Grupo', acao: '', subitemDeMenu }) as any;
  // The second entry and the group holding only an unknown screen vanish before numbering, so the
  // nested group gets key 1, not 3.
  const tree = menuTree([
    leaf('AtividadeConta'),
    leaf('Elsewhere'),
    group(leaf('Elsewhere')),
    group(group(leaf('Home'), leaf('Menu'))),
  ]);
  expect(tree.map(({ key }) => key)).toEqual(['0', '1']);
  expect(tree[1].subitemDeMenu[0].subitemDeMenu.map(({ key, acao }) => [key, acao])).toEqual([
    ['1.0.0', 'Home'],
    ['1.0.1', 'Menu'],
  ]);
});
