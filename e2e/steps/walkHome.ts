import { expect, type TestContext, test } from 'vitest';
import { logInAs } from '../logIn';
import { openBank } from '../openBank';
import { inspectorOf, REFUSAL } from './inspector';
import type { Kind } from './openMenu';

// Opens everything that the home, the notifications, the profile and the login offer to a customer, and goes one step further. The
// entries are read from the screens, so areas don't need to add anything here. `walkMenu` does the same for the menu.

/** Buttons that change the screen that they are on, or leave the application. */
const STAYS =
  /^(Kovara|(Ocultar|Mostrar) (valores|senha)|Fechar|Voltar.*|Sair|Entrar|Outra conta|Trocar de conta|Excluir.*|Marcar .* lidas|Tentar de novo|Usar servidor local)$/i;
/** Main buttons that go on without filling anything in. Screens without one go on with their first row. */
const GOES_ON = /^(continuar|começar|simular|contratar|avançar|conhecer|criar|nov[ao]|pedir)\b/i;
/** The second press may change nothing that a page can see: it downloads a file, or a form isn't filled in. */
const SECOND_PRESS = 1000;

interface Entry {
  role: 'button' | 'link' | 'switch';
  name: string;
}

/** A screen that leads to others. */
interface Place {
  name: string;
  /** Something that only this screen shows. */
  mark: RegExp;
}

const tabOf = (name: string, title: string): Place => ({ name, mark: new RegExp(`heading "${title}[^]*\\n- navigation`) });
const HOME = tabOf('Início', 'Olá');
const OTHER_TABS = [tabOf('Notificações', 'Notificações'), tabOf('Perfil', 'Meu Perfil')];
const LOGIN: Place = { name: 'login', mark: /button "Outra conta"/ };
const ABROAD: Place = { name: 'home abroad', mark: /button "Perfil e segurança/ };

const DIALOG = /^- (alert)?dialog/m;

/** Everything that can be pressed. A dialog covers what is below it. */
const entriesIn = (shown: string): Entry[] =>
  [...(shown.split(DIALOG).at(-1) ?? '').matchAll(/^\s*- '?(button|link|switch) "((?:[^"\\]|\\.)*)"(?!.*\[disabled\])/gm)]
    .map(([, role, name]) => ({ role: role as Entry['role'], name: name.replaceAll('\\"', '"') }))
    .filter(({ name }) => !STAYS.test(name));

async function walkHome(kind: Kind, context: TestContext): Promise<string[]> {
  const page = await openBank({}, context);
  // Most screens of the home are also in the menu, whose walk checks their accessibility.
  const { read, settle, inspect } = inspectorOf(page, async () => []);
  const findings: string[] = [];
  const seen = new Set<string>();
  let pressed = new Set<string>();
  const find = ({ role, name }: Entry) => page.getByRole(role, { name, exact: true }).last();

  async function openEntry(entry: Entry): Promise<string[]> {
    const problems = await inspect(() => find(entry).click());
    const first = await read();
    if (REFUSAL.test(first)) return problems;
    const further = entriesIn(first);
    const next = further.find(({ name }) => GOES_ON.test(name)) ?? further[0];
    // Many entries lead to the same screen, or to one like it.
    const kindOfScreen = further.map(({ name }) => name).join('\n');
    if (seen.has(kindOfScreen)) return problems;
    seen.add(kindOfScreen);
    if (!next) return problems;
    // A hint may have covered it in the meantime.
    const press = () =>
      find(next)
        .click({ timeout: 3000 })
        .catch(() => {});
    const later = (await inspect(press, SECOND_PRESS)).filter((problem) =>
      /^(page error|error alert|http|it is refused)/.test(problem),
    );
    return [...problems, ...later.map((problem) => `${next.name}: ${problem}`)];
  }

  async function returnTo({ name, mark }: Place, from: string) {
    let shown = await read();
    const isThere = () => mark.test(shown) && !DIALOG.test(shown);
    // Some questions have to be answered.
    const refuse = page.getByRole('dialog').getByRole('button', { name: /^cancelar$/i });
    for (let steps = 0; steps < 5 && !isThere(); steps += 1) {
      if (await refuse.isVisible()) await refuse.click();
      else await page.goBack();
      shown = await settle(shown, 3000);
    }
    expect(isThere(), `Going back to the ${name} from ${from} ends on:\n${shown}`).toBe(true);
  }

  /** Opens all entries of the place that weren't on another one before. */
  async function walk(place: Place, isWanted = (_name: string) => true) {
    const entries = entriesIn(await settle()).filter(({ name }) => isWanted(name));
    expect(entries, place.name).not.toEqual([]);
    for (const entry of entries) {
      if (pressed.has(entry.name) || !(await find(entry).isVisible())) continue; // or its text has changed since
      pressed.add(entry.name);
      findings.push(...(await openEntry(entry)).map((problem) => `${place.name}, ${entry.name}: ${problem}`));
      await returnTo(place, entry.name);
    }
  }

  /** Puts the other possible shortcuts on the home, a few at a time. */
  async function walkFavourites() {
    const customise = page.getByRole('button', { name: 'Personalizar início' });
    const offered = new Set<string>();
    while ((await customise.count()) > 0) {
      await customise.click();
      await page.getByRole('button', { name: /^Favoritos/ }).click();
      await settle();
      const options = entriesIn(await read()).filter(({ role }) => role === 'switch');
      const isChosen = await Promise.all(options.map((option) => find(option).isChecked()));
      const chosen = options.filter((_, place) => isChosen[place]);
      for (const { name } of chosen) offered.add(name);
      const others = options.filter(({ name }) => !offered.has(name)).slice(0, 5);
      if (others.length === 0) return returnTo(HOME, 'the shortcuts');
      for (const option of [...chosen, ...others]) await find(option).click();
      await page.getByRole('button', { name: 'Salvar favoritos' }).click();
      await page.getByRole('button', { name: /^Favoritos/ }).waitFor();
      await returnTo(HOME, 'the shortcuts');
      await walk(HOME, (name) => others.some((option) => option.name === name));
    }
  }

  await logInAs[kind](page);
  if (kind === 'abroad') {
    const usualHome = /^Perfil e segurança/;
    await walk(ABROAD, (name) => !usualHome.test(name));
    await page.getByRole('button', { name: usualHome }).click();
  }
  await settle();
  await walkFavourites();
  await walk(HOME);
  for (const place of OTHER_TABS) {
    await page.getByRole('tab', { name: place.name }).click();
    await walk(place);
  }
  await page.reload();
  await page.getByRole('button', { name: 'Mensagens' }).waitFor();
  pressed = new Set(); // what is the same for customers who have logged in may be refused here
  await walk(LOGIN);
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
