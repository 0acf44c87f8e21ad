// What the customer of a test has read on the screens, for checks that compare it with what the bank does.
import { configure, getConfig } from '@testing-library/react';
import { beforeEach } from 'vitest';

/** In cents. Percentages don't count. */
export const amountsIn = (text: string) =>
  [...text.matchAll(/\d[\d.]*,\d\d(?![\d%])/g)].map(([amount]) => Number(amount.replace(/\D/g, '')));

/** All amounts that this test has shown. */
export const seen = new Set<number>();
/** What tests order before the first press is only their preparation. */
export const reader = { hasPressed: false };

/** Calls `look` whenever a test has waited for a screen. */
export function watchScreens(look: () => unknown): void {
  const { asyncWrapper } = getConfig();
  configure({
    async asyncWrapper(wait) {
      const result = await asyncWrapper(wait);
      look();
      return result;
    },
  });
}

beforeEach(() => {
  seen.clear();
  reader.hasPressed = false;
  const press = () => {
    reader.hasPressed = true;
  };
  window.addEventListener('click', press, true);
  return () => window.removeEventListener('click', press, true);
});
