import { mkdir } from 'node:fs/promises';
import type { AxeResults } from 'axe-core';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { inject, onTestFinished } from 'vitest';
import { AHEAD, moveClock } from '../tools/test-clock';
import { bankAddress, bankBrowser } from './bank';

const PICTURES = 'dist/failed-walks';

/**
 * Phones that walks gave back. They have already read and compiled the app's scripts, so logging in costs half as much. They forgot
 * everything else.
 */
const reset: Page[] = [];

/**
 * Opens the app on a new phone. The walk fails if the page reports an error, and a failed walk leaves a screenshot. Tests that
 * run in parallel must pass their own context. Tests that change the browser's settings or look into its memory must pass a device,
 * even an empty one, to get a phone that no other test uses.
 */
export async function openBank(device?: BrowserContextOptions, test = { onTestFinished }): Promise<Page> {
  const page = (!device && reset.pop()) || (await newPhone(device));
  const errors: string[] = [];
  onPageError(page, (error) => errors.push(error));
  test.onTestFinished(async ({ task }) => {
    const failed = task.result?.state === 'fail' || errors.length > 0;
    if (failed) {
      await mkdir(PICTURES, { recursive: true });
      await page.screenshot({ path: `${PICTURES}/${task.name.replace(/[^\p{L}\d]+/gu, '-')}.png` });
    }
    // Benchmarks measure the first start.
    if (device || failed || !inject('isWalk')) await page.context().close();
    else reset.push(await forget(page));
    if (errors.length > 0) throw new Error(`The page reported errors:\n${errors.join('\n')}`);
  });
  await page.goto(bankAddress());
  return page;
}

async function newPhone(device?: BrowserContextOptions): Promise<Page> {
  const phone = await bankBrowser().newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 1,
    isMobile: true,
    hasTouch: true,
    // Text that is still fading in has too little contrast.
    reducedMotion: inject('isWalk') ? 'reduce' : 'no-preference',
    locale: 'pt-BR',
    // Almost always, the next day has already begun there. So a walk fails if the app takes the phone's day for the bank's.
    timezoneId: 'Pacific/Kiritimati',
    ...device,
  });
  phone.setDefaultTimeout(20_000);
  await phone.addInitScript(moveClock, AHEAD);
  return phone.newPage();
}

/** Makes the phone new again, but keeps the scripts. */
async function forget(page: Page): Promise<Page> {
  await page.removeAllListeners(undefined, { behavior: 'ignoreErrors' });
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await page.evaluate(() => sessionStorage.clear());
  for (const other of page.context().pages()) if (other !== page) await other.close();
  await page.goto('about:blank');
  const browser = await page.context().newCDPSession(page);
  await browser.send('Storage.clearDataForOrigin', { origin: new URL(bankAddress()).origin, storageTypes: 'all' });
  await browser.send('Page.resetNavigationHistory');
  await browser.detach();
  return page;
}

export function onPageError(page: Page, tell: (error: string) => void) {
  page.on('pageerror', (error) => tell(error.stack ?? error.message));
  page.on('console', (message) => {
    // The browser also logs every request that the bank refuses and every failed connection to its broker. Those aren't errors of
    // the app.
    const refused = message.location().url.includes('/@bank/') || message.text().includes('/@broker');
    if (message.type() === 'error' && !refused) tell(`${message.text()} ${message.location().url}`);
  });
}

/** Until nothing covers the screen while it loads. What it covers may already be the next screen. */
export const untilLoaded = (page: Page) =>
  page
    .getByTestId('MODAL_CONTENT_VIEW_TEST_ID')
    .locator('[role=progressbar][aria-label^="Carregando, aguarde"]')
    .first()
    .waitFor({ state: 'detached' });

/** Problems on the current screen for people who use a screen reader, a keyboard or high contrast. */
export async function accessibilityProblems(page: Page): Promise<string[]> {
  await untilLoaded(page);
  // By default axe writes down the HTML of every element that it looks at, and also looks at the screens below the current one.
  // Together that takes more than half of its time.
  if (!(await page.evaluate(() => 'axe' in window))) await page.addScriptTag({ url: new URL('axe.min.js', bankAddress()).href });
  return page.evaluate(async () => {
    (window as any).axe.configure({ noHtml: true });
    const isBelow = (element: Element) => !element.checkVisibility() && element.parentElement?.checkVisibility();
    const { violations }: AxeResults = await (window as any).axe.run(
      { exclude: [...document.body.querySelectorAll('*')].filter(isBelow) },
      { resultTypes: ['violations'], elementRef: true },
    );
    return violations.flatMap(({ help, nodes }) => nodes.map(({ element }) => `${help}: ${element?.outerHTML.slice(0, 300)}`));
  });
}
