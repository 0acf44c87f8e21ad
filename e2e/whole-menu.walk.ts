/*
 * Opens the entries of the bank's menu one after another, for each kind of customer in logInAs,
 * and collects what the inspector finds on the way. walk does this on a phone that the caller
 * opens, and returns its findings as text, so that one bad entry doesn't hide the next. The last
 * two tests feed it a spoilt menu and faulty screens, to prove that it would notice.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import type { MenuItem } from '../src/base/menu/tree/MenuItem';
import { inspectorOf } from './inspector';
import { logInAs } from './logIn';
import { openBank } from './openBank';
import { goBackTo, type Kind, MENU, openMenu, type Phone, rowOf } from './openMenu';

// It walks what the bank's menu holds, so no area adds itself here. To walk a part of it:
//   KOV_MENU='Cartões' npm run walks -- whole-menu

const WANTED = new RegExp(process.env.KOV_MENU ?? '');
/**
 * Fifteen minutes, in milliseconds, for the walk of one whole menu.
 */
const TIME_LIMIT = 15 * 60_000;

/** All that is wrong behind the entries of a menu, each after the name of its entry. */
async function walk(open: () => Promise<Phone>): Promise<string[]> {
  // Not a constant: a phone that can't get back to its list is replaced by a new one below, and
  // press uses whichever is current.
  let phone = await open();
  const findings: string[] = [];
  const press = async (name: string, item: MenuItem) => {
    const problems = await phone.inspect(() => rowOf(phone.page, item).click());
    findings.push(...problems.map((problem) => `${name}: ${problem}`));
  };
  // Without groups the loop would find nothing, and the walk would pass without having opened
  // anything.
  expect(phone.groups).not.toEqual([]);

  for (const group of phone.groups) {
    const nameOf = ({ texto }: MenuItem) => `${group.texto} > ${texto}`;
    const entries = (group.subitemDeMenu ?? []).filter((entry) => WANTED.test(nameOf(entry)));
    if (entries.length === 0) continue;
    await press(`${group.texto}`, group);
    // A blocked group only says why.
    for (const entry of group.bloqueado ? [] : entries) {
      // Read before the entry is pressed, because goBackTo needs it to tell whether the phone is
      // on the same list again.
      const list = await phone.read();
      await press(nameOf(entry), entry);
      if (await goBackTo(phone, list)) continue;
      // The way back failed, so the page is left and a new phone opened. The group has to be
      // pressed again, since the next entry is inside it. That inspects the group twice, so its
      // problems can appear twice in the findings.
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
  // An empty pattern has the source “(?:)”. Any other could filter out the made-up entries, so the
  // test is skipped then.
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
    // The fault must be the only finding: the heading and background around it may not cause
    // another.
    expect(await inspect(show)).toEqual([expect.stringMatching(finding)]);
  }
});
