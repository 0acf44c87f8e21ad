import type { Locator } from 'playwright-core';
import { untilLoaded } from '../openBank';

/**
 * Presses the button until the wanted one is there. Both may be the same button with another text, which mustn't be pressed just
 * when it changes.
 */
export async function pressUntil(button: Locator, wanted: Locator) {
  const next = wanted.or(button).filter({ visible: true }).first();
  for (await next.waitFor(); !(await wanted.isVisible()); await next.waitFor()) {
    await button.click().catch(async (failure) => {
      // The screen may load by itself what is wanted, and then the button is gone before it can be pressed.
      if (await button.isVisible()) throw failure;
    });
    await untilLoaded(button.page());
  }
}
