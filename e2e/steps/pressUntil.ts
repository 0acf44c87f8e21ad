import type { Locator } from 'playwright-core';
import { untilLoaded } from '../openBank';

/**
 * Presses the button until the wanted one is there. Both may be the same button with another text, which mustn't be pressed just
 * when it changes.
 */
export async function pressUntil(button: Locator, wanted: Locator) {
  const next = wanted.or(button).filter({ visible: true }).first();
  for (await next.waitFor(); !(await wanted.isVisible()); await next.waitFor()) {
    const [shown] = await button.elementHandles();
    await shown?.click({ timeout: 5000 }).catch(async (failure) => {
      // The next screen may come by itself, or late after the last press, and then this one's button can't be pressed any more.
      if (await shown.isVisible()) throw failure;
    });
    await untilLoaded(button.page());
  }
}
