/*
 * Walks the menus of the kinds of customer that have no walk of their own, and then tests the walk
 * itself. One test serves it a menu with two broken entries, the other shows the inspector screens
 * with one fault each, so a walk that finds nothing can be believed.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logInAs } from '../logIn';
import { openBank } from '../openBank';
import { inspectorOf } from '../steps/inspector';
import { type Kind, MENU, openMenu } from '../steps/openMenu';
import { TIME_LIMIT, WANTED, WITH_OWN_FILE, walkMenu, walkMenusOf } from '../steps/walkMenu';

walkMenusOf((Object.keys(logInAs) as Kind[]).filter((kind) => !WITH_OWN_FILE.includes(kind)));

test.concurrent('the walk finds an entry that opens nothing and a screen that fails', {
  timeout: TIME_LIMIT,
}, async (context) => {
  // An empty pattern has the source “(?:)”. With any other one, the made-up entries might be
  // filtered out, so the test is skipped.
  context.skip(WANTED.source !== '(?:)');
  const entry = (texto: string, acao: string) => ({ codigo: acao, texto, descricao: texto, acao });
  const subitemDeMenu = [entry('Errado', 'BalanceScren'), entry('Quebrado', 'Balance')];
  const menu = [{ codigo: '1', texto: 'Teste', descricao: 'Teste', subitemDeMenu }];
  const spoil = async (page: Page) => {
    await page.route(MENU, (route) => route.fulfill({ json: { menuTransacional: { listaDeItensDoMenu: menu } } }));
    await page.route(/saldo\/consulta/, (route) => route.fulfill({ status: 422, json: { error: 'Fora do ar' } }));
  };
  const { findings } = await walkMenu(() => openMenu('person', context, spoil));
  // One entry may give several findings, so only the names before the colon are compared, as a
  // set.
  context
    .expect(new Set(findings.map((finding) => finding.split(':')[0])))
    .toEqual(new Set(['Teste > Errado', 'Teste > Quebrado']));
});

test('the walk finds every kind of problem', async () => {
  const page = await openBank();
  const { inspect, settle } = inspectorOf(page);
  await settle();
  const faults: [html: string, finding: RegExp][] = [
    ['<button>Voltar</button>', /blank/],
    ['<p data-testid="error-alert">Fora do ar</p>', /error alert: Fora do ar/],
    ['<p>Saldo R$ NaN</p>', /it reads/],
    ['<p>Este serviço precisa de uma conta</p>', /it is refused/],
    ['<p style="color: #eee">Quase branco</p>', /contrast/],
  ];
  for (const [html, finding] of faults) {
    const screen = `<main style="background: #fff"><h1>Tela</h1>${html}</main>`;
    const show = () => page.locator('body').evaluate((body, inner) => Object.assign(body, { innerHTML: inner }), screen);
    // Exactly one finding is expected, so the heading and the white background around the fault
    // must not add any.
    expect(await inspect(show)).toEqual([expect.stringMatching(finding)]);
  }
});
