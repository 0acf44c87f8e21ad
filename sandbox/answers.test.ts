import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { everyAnswer } from './answers';
import { entriesToCome } from './menu/to-come';

test('no area answers in the place of another', async () => {
  const answered = (await everyAnswer()).map(({ operation: { method, path } }) => `${method} ${path}`);
  expect(answered.filter((each, place) => answered.indexOf(each) !== place)).toEqual([]);
});

test('the menu entry of a screen that is built has moved from menu/to-come.ts into its area’s sandbox.ts', () => {
  const unbuilt: string[] = readFileSync('tools/names/screens-to-come.txt', 'utf8').match(/^\w+/gm) ?? [];
  expect(entriesToCome.filter(({ screen }) => !unbuilt.includes(screen))).toEqual([]);
});
