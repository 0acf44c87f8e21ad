import { expect, type TestContext, test } from 'vitest';
import type { MenuItem } from '../../src/base/menu/tree/MenuItem';
import { PASSWORDS } from './leftBehind';
import { goBackTo, type Kind, openMenu, type Phone, rowOf } from './openMenu';

// This walks through everything in the bank's menu, so areas don't need to add anything here.
// To walk through only part of it: KOV_MENU='Cartões' npm run walks -- whole-menu

export const WANTED = new RegExp(process.env.KOV_MENU ?? '');
export const TIME_LIMIT = 15 * 60_000;
/** Customers with the longest menus. Each has its own test file, so that they run in parallel. */
export const WITH_OWN_FILE: Kind[] = ['person', 'company', 'youth'];

/** Finds every problem behind the menu's entries, with the entry's name. Returns them with the phone that was used last. */
export async function walkMenu(open: () => Promise<Phone>): Promise<{ findings: string[]; phone: Phone }> {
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
    // A blocked group only explains why it's blocked.
    for (const entry of group.bloqueado ? [] : entries) {
      const list = phone.readLast();
      await press(nameOf(entry), entry);
      if (await goBackTo(phone, list)) continue;
      await phone.page.goto('about:blank');
      phone = await open();
      await press(`${group.texto}`, group);
    }
    await phone.page.goBack();
    await phone.settle();
  }
  return { findings, phone };
}

/** One test per customer. They run in parallel. */
export const walkMenusOf = (kinds: Kind[]) =>
  test.concurrent.for(kinds)(
    'every entry of the menu opens without problems: %s',
    { timeout: TIME_LIMIT },
    async (kind, context: TestContext) => {
      const { findings, phone } = await walkMenu(() => openMenu(kind, context));
      const { left } = await phone.leave(PASSWORDS);
      findings.push(...left.map((text) => `A password is left behind. ${text}`));
      // With the message, long lists of findings aren't shortened.
      context.expect(findings, findings.join('\n')).toEqual([]);
    },
  );
