import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** What a screen reader says without being asked: the elements that get the focus, and live regions when they change. */
function noteWhatIsSaid() {
  const said: string[] = [];
  const say = (element: Element) => {
    const { ariaLabel, textContent, placeholder } = element as HTMLInputElement;
    const text = (ariaLabel || textContent || placeholder || '').trim();
    if (text && element.checkVisibility() && !element.closest('[inert],[aria-hidden="true"]')) said.push(text);
  };
  document.addEventListener('focusin', ({ target }) => {
    // Lists can get the focus too, because they scroll. Their content isn't read.
    if ((target as Element).matches('[role],[aria-label],h1,button,a,input,textarea')) say(target as Element);
  });
  new MutationObserver((changes) => {
    const regions = changes.flatMap(({ target, addedNodes }) => [
      (target instanceof Element ? target : target.parentElement)?.closest('[aria-live],[role=alert],[role=status]'),
      // Only an alert is said even if it is new itself.
      ...[...addedNodes].flatMap((node) => (node instanceof Element ? [...node.querySelectorAll('[role=alert]')] : [])),
    ]);
    for (const region of new Set(regions)) if (region) say(region);
  }).observe(document.body, { subtree: true, childList: true, characterData: true });
  Object.assign(window, { said });
}

/** Listens to the page from now on. The returned step waits for a text, and returns all that was said since the step before. */
export async function listen(page: Page) {
  await page.evaluate(noteWhatIsSaid);
  return async function hear(wanted: string): Promise<string[]> {
    const heard: string[] = [];
    const hasHeard = async () => {
      heard.push(...(await page.evaluate(() => (window as unknown as { said: string[] }).said.splice(0))));
      return heard.join('\n');
    };
    await expect.poll(hasHeard, { timeout: 10_000 }).toContain(wanted);
    return heard;
  };
}
