// Takes pictures of screens, as a browser, Android and iPhones draw them.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { createServer } from 'vite';
import { openPage, startBrowser } from './browser.mjs';
import { devicesOf } from './devices.mjs';
import { bankAt } from './start.mjs';
import { TYPEFACES } from './text.mjs';
import { openScreens } from './walk.mjs';

const FOLDER = 'dist/phones';
const script = fileURLToPath(new URL('draw.mjs', import.meta.url));

const fontOf = ([platform, { file }]) =>
  `@font-face { font-family: ${platform}; font-weight: 100 900; src: url(data:font/woff2;base64,${readFileSync(file, 'base64')}) }
  .${platform} { font-family: ${platform} }`;
const STYLE = `
  ${Object.entries(TYPEFACES).map(fontOf).join('\n')}
  main { display: inline-flex; gap: 10px; background: gray }
  section { position: relative; overflow: hidden; background: white }
  div, p, section img, .icon { position: absolute; box-sizing: border-box; margin: 0 }
  div { border: 0 solid black }
  section img, .icon { left: 0; top: 0; width: 100%; height: 100% }
  p { display: flex }
  p svg { flex: none; overflow: visible }
  text { white-space: pre; text-rendering: geometricPrecision }
`;

/** Returns pictures as HTML, by their names. */
async function drawInBrowser(browser, address, labels) {
  const page = await openPage(browser, address);
  const pictures = {};
  for await (const name of openScreens(page, labels))
    for (const { name: size, frame } of devicesOf('android'))
      pictures[`${name}, ${size}`] = `<img src="data:image/png;base64,${await page.photograph(frame)}">`;
  return pictures;
}

async function drawOnPhones(platform, bank, labels) {
  const phones = fork(script, [platform, bank, ...labels]);
  const [pictures] = await Promise.race([once(phones, 'message'), once(phones, 'close')]);
  if (typeof pictures !== 'object') process.exit(1); // it has said why
  return pictures;
}

/**
 * The first label is an entry of the menu, its screen, or something else that customers press on the home. They press the others one after
 * the other. Without labels, they open every entry of the menu. Returns the pictures' files.
 */
export async function takePictures(labels) {
  const server = await createServer({ server: { host: '127.0.0.1', port: 0, watch: null, hmr: false }, logLevel: 'error' });
  await server.listen();
  const [browser, bank] = await Promise.all([startBrowser(), bankAt(server)]);
  const sides = await Promise.all([
    drawInBrowser(browser, server.resolvedUrls.local[0], labels),
    drawOnPhones('android', bank, labels),
    drawOnPhones('ios', bank, labels),
  ]);

  const page = await browser.newPage();
  await page.setContent(`<style>${STYLE}</style><main></main>`);
  mkdirSync(FOLDER, { recursive: true });
  const files = [];
  for (const name of Object.keys(sides[0])) {
    const html = sides.map((pictures) => pictures[name] ?? '').join('');
    const main = page.locator('main');
    await main.evaluate((element, html) => {
      element.innerHTML = html;
      return document.fonts.ready;
    }, html);
    files.push(`${FOLDER}/${name.replaceAll('/', ' ')}.png`);
    await main.screenshot({ path: files.at(-1) });
  }
  return files;
}
