import type { Page } from 'playwright-core';
import type { TestContext } from 'vitest';
import type { MenuItem } from '../../src/base/menu/tree/MenuItem';
import { logInAs } from '../logIn';
import { openBank } from '../openBank';
import { inspectorOf } from './inspector';
import { watchTraces } from './leftBehind';

export const MENU = /\/menuTransacional/;

export type Kind = keyof typeof logInAs;

/** They have everything else in common with other persons. */
const OWN: Partial<Record<Kind, string>> = { farmer: 'Agronegócio', employee: 'Para funcionários' };

/** A row is named by its text, and then by its description. */
export function rowOf(page: Page, { texto = '', descricao, bloqueado }: MenuItem) {
  const name = bloqueado || descricao === texto ? texto : `${texto} ${descricao}`;
  // "Mais Utilizados" stands above the groups.
  return page.getByRole('button', { name, exact: !bloqueado }).last();
}

/** A new phone, on which this customer has the menu open. */
export async function openMenu(kind: Kind, context: TestContext, prepare?: (page: Page) => Promise<unknown>) {
  const page = await openBank({}, context);
  await prepare?.(page);
  const inspector = inspectorOf(page);
  const leave = watchTraces(page);
  const answer = page.waitForResponse(MENU, { timeout: 0 }).then((response) => response.json());
  answer.catch(() => {}); // A login that fails says more.
  await logInAs[kind](page);
  // Their own bank lies above the home that all have in common.
  if (kind === 'abroad') await page.getByRole('button', { name: /^Perfil e segurança/ }).click();
  await page.getByRole('tab', { name: 'Menu' }).click();
  const groups: MenuItem[] = (await answer).menuTransacional.listaDeItensDoMenu;
  await inspector.settle();
  const own = kind in OWN ? groups.filter(({ texto }) => texto === OWN[kind]) : groups;
  return { page, groups: own, leave, ...inspector };
}

export type Phone = Awaited<ReturnType<typeof openMenu>>;

/** Goes back until the page reads as it did. A screen may also lead elsewhere, or ask before it is left. */
export async function goBackTo({ page, read, settle }: Phone, wanted: string): Promise<boolean> {
  let shown = await read();
  for (let steps = 0; steps < 3 && shown !== wanted; steps += 1) {
    await page.goBack();
    shown = await settle(shown, 3000);
  }
  return shown === wanted;
}
