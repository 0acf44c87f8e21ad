import type { Page } from 'playwright-core';
import type { TestContext } from 'vitest';
import type { MenuItem } from '../../src/base/menu/tree/MenuItem';
import { logInAs } from '../logIn';
import { openBank } from '../openBank';
import { inspectorOf } from './inspector';
import { watchTraces } from './leftBehind';

export const MENU = /\/menuTransacional/;

export type Kind = keyof typeof logInAs;

/** What only these customers have in their menu. */
const OWN: Partial<Record<Kind, string>> = { farmer: 'Agronegócio', employee: 'Para funcionários' };

/** The accessible name of a row consists of its text and its description. */
export function rowOf(page: Page, { texto = '', descricao, bloqueado }: MenuItem) {
  const name = bloqueado || descricao === texto ? texto : `${texto} ${descricao}`;
  // "Mais Utilizados", above the groups, may contain the same entry.
  return page.getByRole('button', { name, exact: !bloqueado }).last();
}

/** Logs in a customer on a new phone and opens the menu. */
export async function openMenu(kind: Kind, context: TestContext, prepare?: (page: Page) => Promise<unknown>) {
  const page = await openBank({}, context);
  await prepare?.(page);
  const inspector = inspectorOf(page);
  const leave = watchTraces(page);
  const answer = page.waitForResponse(MENU, { timeout: 0 }).then((response) => response.json());
  answer.catch(() => {}); // if the login fails, its own error is clearer
  await logInAs[kind](page);
  // Customers abroad first see the home of the bank abroad, and open the usual one from there.
  if (kind === 'abroad') await page.getByRole('button', { name: /^Perfil e segurança/ }).click();
  await page.getByRole('tab', { name: 'Menu' }).click();
  const groups: MenuItem[] = (await answer).menuTransacional.listaDeItensDoMenu;
  await inspector.settle();
  const own = kind in OWN ? groups.filter(({ texto }) => texto === OWN[kind]) : groups;
  return { page, groups: own, leave, ...inspector };
}

export type Phone = Awaited<ReturnType<typeof openMenu>>;

/**
 * Goes back until the page shows the same as before. This may take several steps, because a screen may have opened others or ask
 * for a confirmation.
 */
export async function goBackTo({ page, readLast, settle }: Phone, wanted: string): Promise<boolean> {
  let shown = readLast();
  for (let steps = 0; steps < 3 && shown !== wanted; steps += 1) {
    await page.goBack();
    shown = await settle(shown, 3000);
  }
  return shown === wanted;
}
