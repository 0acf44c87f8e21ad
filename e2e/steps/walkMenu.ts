import { expect, type TestContext, test } from 'vitest';
import type { MenuItem } from '../../src/base/menu/tree/MenuItem';
import { PASSWORDS } from './leftBehind';
import { goBackTo, type Kind, openMenu, type Phone, rowOf } from './openMenu';

// It walks what the bank's menu holds, so no area adds itself here. To walk a part of it:
//   KOV_MENU='Cartões' npm run walks -- whole-menu

export const WANTED = new RegExp(process.env.KOV_MENU ?? '');
export const TIME_LIMIT = 15 * 60_000;
/** Their menus are walked in a file of their own: one browser isn't enough for all. */
export const ADULTS: Kind[] = ['person', 'farmer', 'employee'];

/** All that is wrong behind the entries of a menu, each after the name of its entry, and what the logout leaves behind. */
export async function walkMenu(open: () => Promise<Phone>): Promise<string[]> {
  let phone = await open();
  const findings: string[] = [];
  const press = async (name: string, item: MenuItem) => {
    const problems = await phone.inspect(() => rowOf(phone.page, item).click());
    findings.push(...problems.map((problem) => `${name}: ${problem}`));
  };
  expect(phone.groups).not.toEqual([]);

  for (const group of phone.groups) {
    const nameOf = ({ texto }: MenuItem) => `${group.texto} > ${texto}`;
    const entries = (group.subitemDeMenu ?? []).filter((entry) => WANTED.test(nameOf(entry)));
    if (entries.length === 0) continue;
    await press(`${group.texto}`, group);
    // A blocked group only says why.
    for (const entry of group.bloqueado ? [] : entries) {
      const list = await phone.read();
      await press(nameOf(entry), entry);
      if (await goBackTo(phone, list)) continue;
      await phone.page.goto('about:blank');
      phone = await open();
      await press(`${group.texto}`, group);
    }
    await phone.page.goBack();
    await phone.settle();
  }
  const { left } = await phone.leave(PASSWORDS);
  return [...findings, ...left.map((text) => `A password is left behind. ${text}`)];
}

/** A test for each of these customers, all side by side. */
export const walkMenusOf = (kinds: Kind[]) =>
  test.concurrent.for(kinds)(
    'every entry of the menu opens soundly: %s',
    { timeout: TIME_LIMIT },
    async (kind, context: TestContext) => {
      const findings = await walkMenu(() => openMenu(kind, context));
      // The comparison alone would cut long findings off.
      context.expect(findings, findings.join('\n')).toEqual([]);
    },
  );
