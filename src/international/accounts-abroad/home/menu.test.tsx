/*
 * Tests the menu tree as a plain function, then walks through the running bundle to check
 * returning from nested groups and the balance after a payment.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import '@/bundles/qel-contas-exterior-qelapp';
import { BUNDLES } from '@/core/bundles';
import { bankChanged } from '@/core/query';
import { press, pressLabel, see } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, sandbox, silent } from '@/journeys/testing';
import { writeMoney } from '@/sandbox';
import { getSaldoDisponivelConta } from '../account/operations';
import { menuTree } from './menu';

// Months count from 0, so this is noon on 15 May 2026.
prepareHome(new Date(2026, 4, 15, 12));

test('the menu only opens screens of this bundle, and knows the group of each entry', () => {
  const leaf = (acao: string) => ({ texto: acao, acao, subitemDeMenu: [] });
  const group = (...subitemDeMenu: object[]) => ({ texto: 'Grupo', acao: '', subitemDeMenu }) as any;
  // Only the first and last entries survive. Keys are given after the filtering, so the inner
  // entries become 1.0.0 and 1.0.1.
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

// Both groups open the same screen, MenuSublevel. This works because menuEntries pushes a new one
// for each group, leaving the outer group beneath the inner one.
test('from a group within a group, the customer returns to the outer one', async () => {
  const menu = (texto: string, ...subitemDeMenu: object[]) => ({ texto, acao: '', subitemDeMenu });
  const inner = menu('Cartões', { texto: 'Meus cartões', acao: 'CartoesExterior' });
  const objetoRetorno = [menu('Produtos', inner, { texto: 'Saldo', acao: 'AtividadeConta' })];
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  // Replaces the menu's answer before Menu is pressed, as that screen is what asks for it.
  gateway.at({ path: '/aai/menu/MII' }, answering(200, { mensagemSucesso: true, objetoRetorno }));
  for (const text of ['Menu', 'Produtos', 'Cartões']) await press(text);
  await see('Meus cartões');
  await pressLabel('Voltar');
  await see('Saldo');
});

test("after a payment, the home doesn't go on showing the old balance if the new one is slow or can't be loaded", async () => {
  const helena = await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  // The helper writes reais, while the account abroad shows dollars, so the symbol is swapped.
  const balance = writeMoney(helena.accounts[0].balance).replace('R$', 'US$');
  await see(balance);
  // Must come before bankChanged, or the reload could still fetch a balance.
  gateway.at(getSaldoDisponivelConta, silent);
  bankChanged();
  // The query variant returns null for a missing text instead of throwing, so absence can be
  // awaited.
  await waitFor(() => expect(screen.queryByText(balance)).toBeNull(), { timeout: 5000 });
});
