import { chromium } from 'playwright-core';
import { runnerImport } from 'vite';
import { root } from '../phone/bundles.mjs';
import { readMenu } from './menu.mjs';
import { untilStill } from './wait.mjs';

const load = async (file) => (await runnerImport(`${root}${file}`)).module;

export async function startBrowser() {
  const { findChromium } = await load('e2e/chromium.ts');
  return chromium.launch({ executablePath: findChromium() });
}

/** Logs in on a new page. Returns what can be used like a simulated phone. */
export async function openPage(browser, address) {
  const page = await browser.newPage({ reducedMotion: 'reduce', locale: 'pt-BR', isMobile: true, hasTouch: true });
  const underWay = new Set();
  page.on('request', (request) => underWay.add(request));
  for (const end of ['requestfinished', 'requestfailed']) page.on(end, (request) => underWay.delete(request));
  // The development server compiles each file when the page first asks for it.
  page.setDefaultTimeout(120_000);
  await page.goto(address);
  const { logIn } = await load('e2e/logIn.ts');
  await logIn(page);

  const read = () => page.locator('body').innerText();
  return {
    read,
    settle: () => untilStill(read, () => underWay.size > 0),
    async press(label) {
      const named = (how) => page.getByText(label, how).or(page.getByLabel(label, how)).filter({ visible: true });
      await named().first().waitFor();
      const exact = named({ exact: true });
      await ((await exact.count()) > 0 ? exact : named()).last().click();
    },
    async readMenu() {
      // The development server has each file of the app under its own name.
      const menu = await page.evaluateHandle(`(${readMenu})((file) => import('/src/' + file))`);
      return {
        entries: await menu.evaluate(({ entries }) => entries),
        open: (at) => menu.evaluate(({ open }, at) => open(at), at),
        goHome: () => menu.evaluate(({ goHome }) => goHome()),
        closeSheets: () => menu.evaluate(({ closeSheets }) => closeSheets()),
      };
    },
    async photograph({ width, height }) {
      await page.setViewportSize({ width, height });
      await page.waitForTimeout(300);
      return (await page.screenshot()).toString('base64');
    },
  };
}
