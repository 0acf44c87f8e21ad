// @vitest-environment node
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer, type InlineConfig, preview } from 'vite';
import { expect, test, vi } from 'vitest';
import { HOSTS } from './hosts';
import { sandboxBank } from './server';

const build = mkdtempSync(join(tmpdir(), 'sandbox-'));
writeFileSync(join(build, 'index.html'), '');
const config: InlineConfig = { configFile: false, logLevel: 'error', root: build, plugins: [sandboxBank()] };

test.each([
  ['development server', async () => (await createServer({ ...config, server: { port: 0 } })).listen()],
  ['preview', () => preview({ ...config, build: { outDir: build }, preview: { port: 0 } })],
])('the bank runs next to the %s and keeps its servers apart', async (_, start) => {
  const complaints = vi
    .spyOn(console, 'error')
    .mockClear()
    .mockImplementation(() => {});
  const server = await start();
  const ask = (host: string, path: string) =>
    fetch(`${server.resolvedUrls?.local[0]}@bank/${host}${path}`, { method: 'POST', body: '{}' });
  const versions = '/servico/ServicoVersionamento/servicosVersionadosV2';

  const first = await ask(HOSTS.CENTRALIZADOR_SERVER, versions);
  expect(await first.json()).toHaveProperty('servicoVersionamento');
  // Only an answer that keeps something in the session brings its cookie.
  expect(first.headers.get('set-cookie')).toBeNull();
  expect(first.headers.get('cache-control')).toBe('no-store');
  const login = await ask(HOSTS.CENTRALIZADOR_SERVER, '/servico/ServicoLogin/credencialBiometrica');
  expect(login.headers.get('set-cookie')).toMatch(/HttpOnly/);
  expect((await ask(HOSTS.DRAXEL_SERVER, versions)).status).toBe(404);
  const drawing = `${server.resolvedUrls?.local[0]}@bank/${HOSTS.DRAXEL_SERVER}/estatico/local/produtos/imagens/headphones-3F6FB5.png`;
  for (const [agent, type] of Object.entries({ 'Mozilla/5.0': 'image/svg+xml', 'okhttp/4.12.0': 'image/png' })) {
    const picture = await fetch(drawing, { headers: { 'User-Agent': agent } });
    expect(picture.headers.get('content-type')).toContain(type);
  }
  expect((await ask(HOSTS.DRAXEL_SERVER, '/qor-ato/api/v1/liberacao/indicadores')).status).toBe(401);
  await server.close();
  // Unlike other tests, this one runs without React Native. If a feature's `sandbox.ts` imports something that needs it, the bank
  // reports that too, and not only the question that the wrong server was asked.
  expect(complaints.mock.calls).toEqual([[expect.stringMatching(`Nenhum sandbox.ts responde a POST .*${versions}`)]]);
});

test("the bank uses Brasília's time on a computer in another time zone", () => {
  process.env.TZ = 'Asia/Tokyo';
  sandboxBank();
  // The threads in which tests run keep their time zone.
  expect(process.env.TZ).toBe('America/Sao_Paulo');
});
