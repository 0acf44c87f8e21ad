import type { Page } from 'playwright-core';
import { expect, type TestContext, test } from 'vitest';
import type { MenuItem } from '../src/base/menu/tree/MenuItem';
import { inspectorOf } from './inspector';
import { logInAs } from './logIn';
import { openBank } from './openBank';

// It walks what the bank's menu holds, so no area adds itself here. To walk a part of it:
//   KOV_MENU='Cartões' npm run walks -- whole-menu

const MENU = /\/menuTransacional/;
const WANTED = new RegExp(process.env.KOV_MENU ?? '');
const TIME_LIMIT = 15 * 60_000;

type Kind = keyof typeof logInAs;

/** They have everything else in common with other persons. */
const OWN: Partial<Record<Kind, string>> = { farmer: 'Agronegócio', employee: 'Para funcionários' };

/** A row is named by its text, and then by its description. */
function rowOf(page: Page, { texto = '', descricao, bloqueado }: MenuItem) {
  const name = bloqueado || descricao === texto ? texto : `${texto} ${descricao}`;
  // "Mais Utilizados" stands above the groups.
  return page.getByRole('button', { name, exact: !bloqueado }).last();
}

/** A new phone, on which this customer has the menu open. */
async function openMenu(kind: Kind, context: TestContext, prepare?: (page: Page) => Promise<unknown>) {
  const page = await openBank({ deviceScaleFactor: 1 }, context);
  await prepare?.(page);
  const inspector = inspectorOf(page);
  const answer = page.waitForResponse(MENU, { timeout: 0 }).then((response) => response.json());
  answer.catch(() => {}); // A login that fails says more.
  await logInAs[kind](page);
  // Their own bank lies above the home that all have in common.
  if (kind === 'abroad') await page.getByRole('button', { name: /^Perfil e segurança/ }).click();
  await page.getByRole('tab', { name: 'Menu' }).click();
  const groups: MenuItem[] = (await answer).menuTransacional.listaDeItensDoMenu;
  await inspector.settle();
  const own = kind in OWN ? groups.filter(({ texto }) => texto === OWN[kind]) : groups;
  return { page, groups: own, ...inspector };
}

type Phone = Awaited<ReturnType<typeof openMenu>>;

/** Goes back until the page reads as it did. A screen may also lead elsewhere, or ask before it is left. */
async function goBackTo({ page, read, settle }: Phone, wanted: string): Promise<boolean> {
  let shown = await read();
  for (let steps = 0; steps < 3 && shown !== wanted; steps += 1) {
    await page.goBack();
    shown = await settle(shown, 3000);
  }
  return shown === wanted;
}

/** All that is wrong behind the entries of a menu, each after the name of its entry. */
async function walk(open: () => Promise<Phone>): Promise<string[]> {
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
  return findings;
}

test.concurrent.for(Object.keys(logInAs) as Kind[])(
  'every entry of the menu opens soundly: %s',
  { timeout: TIME_LIMIT },
  async (kind, context) => {
    context.expect(await walk(() => openMenu(kind, context))).toEqual([]);
  },
);

test.concurrent('the walk notices an entry that leads nowhere, and a screen that fails', {
  timeout: TIME_LIMIT,
}, async (context) => {
  context.skip(WANTED.source !== '(?:)');
  const entry = (texto: string, acao: string) => ({ codigo: acao, texto, descricao: texto, acao });
  const subitemDeMenu = [entry('Errado', 'BalanceScren'), entry('Quebrado', 'Balance')];
  const menu = [{ codigo: '1', texto: 'Teste', descricao: 'Teste', subitemDeMenu }];
  const spoil = async (page: Page) => {
    await page.route(MENU, (route) => route.fulfill({ json: { menuTransacional: { listaDeItensDoMenu: menu } } }));
    await page.route(/saldo\/consulta/, (route) => route.fulfill({ status: 422, json: { error: 'Fora do ar' } }));
  };
  const findings = await walk(() => openMenu('person', context, spoil));
  context
    .expect(new Set(findings.map((finding) => finding.split(':')[0])))
    .toEqual(new Set(['Teste > Errado', 'Teste > Quebrado']));
});

test('the walk notices each kind of fault', async () => {
  const page = await openBank();
  const { inspect, settle } = inspectorOf(page);
  await settle();
  const faults: [html: string, finding: RegExp][] = [
    ['<button>Voltar</button>', /blank/],
    ['<p data-testid="error-alert">Fora do ar</p>', /error alert: Fora do ar/],
    ['<p>Saldo R$ NaN</p>', /it reads/],
    ['<p style="color: #eee">Quase branco</p>', /contrast/],
  ];
  for (const [html, finding] of faults) {
    const screen = `<main style="background: #fff"><h1>Tela</h1>${html}</main>`;
    const show = () => page.locator('body').evaluate((body, inner) => Object.assign(body, { innerHTML: inner }), screen);
    expect(await inspect(show)).toEqual([expect.stringMatching(finding)]);
  }
});
