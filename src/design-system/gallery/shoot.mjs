// Takes pictures of gallery pages:
//   node src/design-system/gallery/shoot.mjs Button TextField --theme velmar --width 320 --out /tmp/shots
// Without names it takes all pages, without a theme all themes. "--press TEXT" first presses what bears the text.
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    theme: { type: 'string' },
    width: { type: 'string', default: '390' },
    out: { type: 'string', default: 'dist/gallery' },
    press: { type: 'string' },
  },
});
const themes = values.theme ? [values.theme] : ['vedadu_branco', 'velmar', 'private'];

const page =
  '<!doctype html><html lang="pt-BR"><meta name="viewport" content="width=device-width">' +
  '<body><div id="root"></div><script type="module" src="/web/gallery.tsx"></script></body></html>';
const server = await createServer({
  server: { port: 0, strictPort: false, host: '127.0.0.1' },
  logLevel: 'error',
  plugins: [
    {
      name: 'gallery-page',
      configureServer({ middlewares, transformIndexHtml }) {
        middlewares.use('/shoot', async (_request, response) => {
          response.setHeader('Content-Type', 'text/html');
          response.end(await transformIndexHtml('/shoot', page));
        });
      },
    },
  ],
});
await server.listen();
const address = `http://127.0.0.1:${server.httpServer.address().port}/shoot`;

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
try {
  mkdirSync(values.out, { recursive: true });
  const tab = await browser.newPage({ viewport: { width: Number(values.width), height: 844 }, deviceScaleFactor: 2 });
  tab.on('console', (message) => message.type() === 'error' && console.error(message.text()));
  tab.on('pageerror', (error) => console.error(error.message));
  const names = positionals.length ? positionals : await allPages(tab);
  for (const name of names) {
    for (const theme of themes) {
      await tab.goto(`${address}?page=${name}&theme=${theme}`, { waitUntil: 'networkidle' });
      if (values.press) {
        await tab.getByText(values.press, { exact: true }).first().click();
        await tab.waitForTimeout(500);
      }
      await fitToContent(tab, Boolean(values.press));
      const file = `${values.out}/${name}-${theme}-${values.width}.png`;
      await tab.screenshot({ path: file });
      console.log(file);
    }
  }
} finally {
  await browser.close();
  await server.close();
}

async function allPages(tab) {
  await tab.goto(address, { waitUntil: 'networkidle' });
  return tab.evaluate(async () => (await import('/src/design-system/gallery/pages.ts')).pages.map(({ name }) => name));
}

/** A page is as high as what it shows; an overlay is seen on a phone's screen. */
async function fitToContent(tab, isOverlay) {
  const height = isOverlay
    ? 844
    : await tab.evaluate(() => {
        const scrolled = [...document.querySelectorAll('div')].map((element) => element.scrollHeight);
        return Math.min(Math.max(...scrolled, 200), 6000);
      });
  await tab.setViewportSize({ width: Number(values.width), height });
}
