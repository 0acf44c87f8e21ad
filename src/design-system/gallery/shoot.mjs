// Takes screenshots of gallery pages, so that you can look at what you have drawn:
//     node src/design-system/gallery/shoot.mjs Button TextField --theme velmar --width 320
//     node src/design-system/gallery/shoot.mjs 'Alerts:Falha'   first presses the text 'Falha' on the page 'Alerts'
// It also lists problems for people who use a screen reader or keyboard.
// By default it takes all pages, in the standard theme. '--theme all' takes every theme.
import { mkdirSync, rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import axe from 'axe-core';
import { chromium } from 'playwright-core';
import { createServer, loadConfigFromFile } from 'vite';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    theme: { type: 'string', default: 'vedadu_branco' },
    width: { type: 'string', default: '390' },
    out: { type: 'string', default: 'dist/gallery' },
  },
});
const themes = values.theme === 'all' ? ['vedadu_branco', 'velmar', 'private'] : [values.theme];
const width = Number(values.width);

// Uses a server of its own, so that several people can run this at once.
const cacheDir = `node_modules/.vite/gallery-${process.pid}`;
const { config } = await loadConfigFromFile({ command: 'serve', mode: 'development' });
const server = await createServer({
  ...config,
  configFile: false,
  cacheDir,
  logLevel: 'error',
  server: { host: '127.0.0.1', port: 20000 + (process.pid % 20000), hmr: false, watch: null },
  plugins: [{ name: 'gallery-page', configureServer: servePage }],
  optimizeDeps: { ...config.optimizeDeps, entries: ['web/gallery.tsx', 'src/**/*.gallery.tsx'] },
});

function servePage(vite) {
  const page = `<!doctype html><html lang="pt-BR"><title>Gallery</title><meta name="viewport" content="width=device-width"><link rel="icon" href="data:,">
    <body><div id="root"></div><script type="module" src="/web/gallery.tsx"></script></body></html>`;
  vite.middlewares.use('/shoot', async (_request, response) => {
    response.setHeader('Content-Type', 'text/html');
    response.end(await vite.transformIndexHtml('/shoot', page));
  });
}

await server.listen();
const address = `http://127.0.0.1:${server.httpServer.address().port}/shoot`;
const { findChromium } = await server.ssrLoadModule('/e2e/chromium.ts');
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  mkdirSync(values.out, { recursive: true });
  const tab = await browser.newPage({ deviceScaleFactor: 2 });
  tab.on('console', (message) => message.type() === 'error' && console.error(message.text().slice(0, 500)));
  tab.on('pageerror', (error) => console.error(error.message));
  for (const wanted of positionals.length ? positionals : await allPages(tab)) {
    for (const theme of themes) console.log(await shoot(tab, wanted, theme));
  }
} finally {
  await browser.close();
  await server.close();
  rmSync(cacheDir, { recursive: true, force: true });
}

async function shoot(tab, wanted, theme) {
  const [name, pressed] = wanted.split(':');
  await tab.setViewportSize({ width, height: 844 });
  await tab.goto(`${address}?page=${name}&theme=${theme}`, { waitUntil: 'networkidle' });
  await tab.locator('[dir=auto]').first().waitFor(); // The first text means that the page is there. Its icons load after that.
  await tab.waitForTimeout(300);
  if (pressed) {
    await tab
      .getByText(pressed, { exact: true })
      .or(tab.getByLabel(pressed, { exact: true }))
      .first()
      .click({ timeout: 5000 });
    await tab.waitForTimeout(500);
  } else {
    // Make the window as high as the page's content.
    const height = await tab.evaluate(() => Math.max(...[...document.querySelectorAll('div')].map((each) => each.scrollHeight)));
    await tab.setViewportSize({ width, height: Math.min(height, 6000) });
  }
  const path = `${values.out}/${[name, pressed, theme, width].filter(Boolean).join('-').replaceAll(' ', '_')}.png`;
  await tab.screenshot({ path });
  return [path, ...(await obstacles(tab))].join('\n');
}

async function obstacles(tab) {
  await tab.evaluate(axe.source);
  // Only these rules, because a gallery page doesn't have the headings and landmarks of a screen.
  const { violations } = await tab.evaluate(() => globalThis.axe.run({ runOnly: ['wcag2a', 'wcag2aa', 'wcag21aa'] }));
  return violations.flatMap(({ id, nodes }) => nodes.slice(0, 5).map(({ html }) => `  ${id}: ${html.slice(0, 200)}`));
}

async function allPages(tab) {
  await tab.goto(address, { waitUntil: 'networkidle' });
  return tab.evaluate(async () => (await import('/src/design-system/gallery/pages.ts')).pages.map(({ name }) => name));
}
