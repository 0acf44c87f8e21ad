import type { Page, Request } from 'playwright-core';
import { accessibilityProblems, onPageError } from '../openBank';

/** Texts on a screen that mean that something went wrong. A "—" stands for a missing value. Error alerts are found separately. */
const FAILURE = /Não foi possível|Esta tela não abriu|Algo deu errado|—|\bundefined\b|\bNaN\b|\[object Object\]/;

/** Something was offered to a customer who can't use it. */
export const REFUSAL = /Este serviço (é para|precisa de|usa)/;

/** A screen may be empty for a moment before it's drawn, and on a busy machine this takes longer. */
const FIRST_DRAWING = 5000;

/** The tab bar is left out, because its number of notifications may change at any time. */
const TAB_BAR = /^- navigation:\n {2}- tablist.*(\n {2}.*)*/m;

/** What the app tells screen readers. It disappears by itself. */
const SAID = /\n- status.*/g;

/** How long a page has to stay the same until it counts as drawn, and how long we wait for that. */
const [STILL, AT_MOST] = [80, 800];

/**
 * Waits in the page until its elements and texts stay the same. With `hasToChange`, they have to change first. Reading a long
 * screen again and again would take far more of the processor than the application itself.
 */
const untilStill = (page: Page, hasToChange: boolean) =>
  page
    .evaluate(
      ([still, atMost, hasToChange]) =>
        new Promise<void>((pass) => {
          const latest = setTimeout(end, atMost);
          let timer = hasToChange ? latest : setTimeout(end, still);
          const observer = new MutationObserver(() => {
            if (timer !== latest) clearTimeout(timer);
            timer = setTimeout(end, still);
          });
          observer.observe(document, { subtree: true, childList: true, characterData: true, attributeFilter: ['aria-checked'] });
          function end() {
            clearTimeout(latest);
            clearTimeout(timer);
            observer.disconnect();
            pass();
          }
        }),
      [STILL, AT_MOST, hasToChange] as const,
    )
    .catch(() => {}); // the page is being loaded

/** True if there is nothing but a title and a back button. */
const isBlank = (shown: string) =>
  !shown || shown.split('\n').every((line) => /^\s*- (\w+:?$|heading|button "(voltar|fechar))/i.test(line));

/** Watches a page and reports problems with everything it shows. */
export function inspectorOf(page: Page, checkAccessibility = accessibilityProblems) {
  const underWay = new Set<Request>();
  const noticed: string[] = [];
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));
  onPageError(page, (error) => noticed.push(`page error: ${error}`));
  page.on('response', async (response) => {
    if (response.ok()) return;
    // The bank may refuse a customer's request, but it must never find it malformed or unknown, or fail because of it.
    const text = await response.text().catch(() => '');
    if (response.status() >= 500 || /Requisição inválida|Nenhum sandbox/.test(text)) noticed.push(`${response.url()}: ${text}`);
  });

  /** Everything that a screen reader finds. This excludes the screens below the current one. */
  async function read(): Promise<string> {
    latest = (await page.locator('body').ariaSnapshot()).replace(TAB_BAR, '- navigation').replace(SAID, '');
    return latest;
  }
  let latest = '';
  /** What `read` returned last. Reading takes long, so this is better if nothing has happened since then. */
  const readLast = () => latest;

  /**
   * Waits until the page shows something other than `before` and has finished loading. Returns what is on the screen then, or
   * when the time is up.
   */
  async function settle(before?: string, limitMs = 20_000): Promise<string> {
    const since = Date.now();
    for (let shown: string | undefined; ; ) {
      do await untilStill(page, shown !== undefined && shown === before);
      while (underWay.size > 0 && Date.now() - since < limitMs);
      shown = await read();
      const waited = Date.now() - since;
      const isComing = isBlank(shown) && waited < FIRST_DRAWING;
      const isBusy = isComing || underWay.size > 0 || shown === before || /progressbar "Carregando/.test(shown);
      if (!isBusy || waited > limitMs) return shown;
    }
  }

  /** Does something and returns the problems with the screen that it opens. */
  async function inspect(act: () => Promise<unknown>, limitMs?: number): Promise<string[]> {
    const before = await read();
    await act();
    const shown = await settle(before, limitMs);
    const lines = shown.split('\n');
    const alerts = await page.getByTestId('error-alert').allInnerTexts();
    const missingIcons = await page.getByText('Icon not found').count();
    return [
      ...(shown === before ? ['nothing opens'] : []),
      ...(/progressbar "Carregando/.test(shown) ? ['it loads for ever'] : []),
      ...(isBlank(shown) ? ['the screen is blank'] : []),
      ...(REFUSAL.test(shown) ? ['it is refused'] : []),
      ...(missingIcons > 0 ? ['an icon is missing'] : []),
      ...alerts.map((text) => `error alert: ${text}`),
      ...lines.filter((line) => FAILURE.test(line)).map((line) => `it reads ${line.trim()}`),
      ...(await checkAccessibility(page)),
      ...noticed.splice(0),
    ];
  }

  return { read, readLast, settle, inspect };
}
