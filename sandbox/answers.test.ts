import { expect, test } from 'vitest';
import { everyAnswer, everyMenuEntry } from './answers';
import { entriesToCome } from './menu/to-come';

test('no area answers in the place of another', async () => {
  const answered = (await everyAnswer()).map(({ operation: { method, path } }) => `${method} ${path}`);
  expect(answered.filter((each, place) => answered.indexOf(each) !== place)).toEqual([]);
});

test('a menu entry that an area has brought is no longer listed as to come', async () => {
  const brought = await everyMenuEntry();
  expect(
    entriesToCome.filter(({ group, screen }) => brought.some((entry) => entry.group === group && entry.screen === screen)),
  ).toEqual([]);
});
