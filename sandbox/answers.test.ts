import { expect, test } from 'vitest';
import { everyAnswer } from './answers';

test("no area answers another area's requests", async () => {
  const answered = (await everyAnswer()).map(({ operation: { method, path } }) => `${method} ${path}`);
  expect(answered.filter((each, place) => answered.indexOf(each) !== place)).toEqual([]);
});
