import type { Locator } from 'playwright-core';
import { expect, type TestContext, test } from 'vitest';
import { logInAs } from '../logIn';
import { openBank } from '../openBank';
import { inspectorOf } from './inspector';
import type { Kind } from './openMenu';

// Opens everything that the home, the notifications and the login offer to a customer, and goes one step further. The entries are
// read from the screens, so areas don't need to add anything here. `walkMenu` does the same for the menu.

/** These change the screen that they are on, or leave the application. */
const STAYS = /^(Kovara|(Ocultar|Mostrar) valores|Fechar|Voltar.*|Sair|Entrar|Outra conta|Excluir.*|Tentar de novo)$/i;
/** Main buttons that go on without filling anything in. Screens without one go on with their first row. */
const GOES_ON = /^(continuar|começar|simular|contratar|avançar|conhecer|criar|nov[ao]|pedir)\b/i;
/** Something was offered to a customer who can't use it. */
const REFUSAL = /Este serviço (é para|precisa de|usa)/;

interface Entry {
  role: 'button' | 'link' | 'switch';
  name: string;
}

const DIALOG = /^- (alert)?dialog/m;

/** Everything that can be pressed. A dialog covers what is below it. */
const entriesIn = (shown: string): Entry[] =>
  [...(shown.split(DIALOG).at(-1) ?? '').matchAll(/^\s*- (button|link|switch) "((?:[^"\\]|\\.)*)"(?!.*\[disabled\])/gm)]
    .map(([, role, name]) => ({ role: role as Entry['role'], name: name.replaceAll('\\"', '"') }))
    .filter(({ name }) => !STAYS.test(name));

async function walkHome(kind: Kind, context: TestContext): Promise<string[]> {
  const page = await openBank({}, context);
  // Most of these screens are also in the menu, whose walk checks their accessibility.
  const { read, settle, inspect } = inspectorOf(page, async () => []);
  const findings: string[] = [];
  const find = ({ role, name }: Entry) => page.getByRole(role, { name, exact: true }).last();
  const isShown = (place: Locator) => async () => (await place.isVisible()) && !DIALOG.test(await read());
  const isHome = isShown(page.getByRole('tab', { name: 'Início', selected: true }));
  const isLogin = isShown(page.getByRole('button', { name: 'Outra conta' }));

  async function openEntry(entry: Entry): Promise<string[]> {
    const problems = await inspect(() => find(entry).click());
    const first = await read();
    if (REFUSAL.test(first)) return [...problems, 'it is refused'];
    const further = entriesIn(first);
    const next = further.find(({ name }) => GOES_ON.test(name)) ?? further[0];
    if (!next) return problems;
    // A hint may have covered it in the meantime.
    const press = () =>
      find(next)
        .click({ timeout: 3000 })
        .catch(() => {});
    // A form that isn't filled in stays as it is, which is no problem.
    const later = (await inspect(press)).filter((problem) => /^(page error|error alert|http)/.test(problem));
    if (REFUSAL.test(await read())) later.push('refused');
    return [...problems, ...later.map((problem) => `${next.name}: ${problem}`)];
  }

  async function returnTo(isThere: () => Promise<boolean>, from: string) {
    // The pages of an introduction scroll back slowly, so it takes a few attempts to leave one.
    for (let steps = 0; steps < 12 && !(await isThere()); steps += 1) {
      await page.goBack();
      await settle(undefined, 3000);
    }
    expect(await isThere(), from).toBe(true);
  }

  /** Opens all entries of the place, or those with these names. */
  async function walk(place: string, isThere: () => Promise<boolean>, names?: string[]) {
    const entries = entriesIn(await read()).filter(({ name }) => names?.includes(name) ?? true);
    expect(entries, place).not.toEqual([]);
    for (const entry of entries) {
      if (!(await find(entry).isVisible())) continue; // its text has changed since
      findings.push(...(await openEntry(entry)).map((problem) => `${place}, ${entry.name}: ${problem}`));
      await returnTo(isThere, `${place} after ${entry.name}`);
    }
  }

  /** Puts the other possible shortcuts on the home, a few at a time. */
  async function walkFavourites() {
    const customise = page.getByRole('button', { name: 'Personalizar início' });
    const known = new Set<string>();
    while ((await customise.count()) > 0) {
      await customise.click();
      await page.getByRole('button', { name: /^Favoritos/ }).click();
      await settle();
      const options = entriesIn(await read()).filter(({ role }) => role === 'switch');
      const isChosen = await Promise.all(options.map((option) => find(option).isChecked()));
      const chosen = options.filter((_, place) => isChosen[place]);
      for (const { name } of chosen) known.add(name);
      const others = options.filter(({ name }) => !known.has(name)).slice(0, 5);
      if (others.length === 0) return returnTo(isHome, 'favourites');
      for (const option of [...chosen, ...others]) await find(option).click();
      await page.getByRole('button', { name: 'Salvar favoritos' }).click();
      await page.getByRole('button', { name: /^Favoritos/ }).waitFor();
      await returnTo(isHome, 'favourites');
      const names = others.map(({ name }) => name);
      await walk('favourites', isHome, names);
    }
  }

  await logInAs[kind](page);
  if (kind === 'abroad') await page.getByRole('button', { name: /^Perfil e segurança/ }).click();
  await settle();
  await walkFavourites();
  await walk('home', isHome);
  await page.reload();
  await page.getByRole('button', { name: 'Mensagens' }).waitFor();
  await walk('login', isLogin);
  return findings;
}

/** One test per customer. They run in parallel. */
export const walkHomesOf = (kinds: Kind[]) =>
  test.concurrent.for(kinds)(
    'everything on the home and the login can be used: %s',
    { timeout: 10 * 60_000 },
    async (kind, context: TestContext) => {
      const findings = await walkHome(kind, context);
      context.expect(findings, findings.join('\n')).toEqual([]);
    },
  );
