import { expect, test } from 'vitest';
import { everyAnswer } from './answers';
import type { FeatureSandbox } from './bank/requests/core-answers';
import { contents, systemOf } from './contents';

test("no area answers another area's requests", async () => {
  const answered = (await everyAnswer()).map(({ operation: { method, path } }) => `${method} ${path}`);
  expect(answered.filter((each, place) => answered.indexOf(each) !== place)).toEqual([]);
});

test('the bank knows in which files to look for an answer, and for all else that features add', async () => {
  const members: (keyof FeatureSandbox)[] = [
    'answers',
    'listeners',
    'menu',
    'operations',
    'parameters',
    'pilots',
    'journeys',
    'notices',
    'files',
  ];
  const files = import.meta.glob<FeatureSandbox>('../src/**/sandbox.ts');
  const named = new Set(Object.values(contents).flatMap((known) => known?.systems));
  const missing = Object.entries(files).map(async ([file, load]) => {
    const feature = await load();
    // The bank looks everywhere for a system that no file names.
    const systems = (feature.answers ?? [])
      .map(({ operation }) => systemOf(operation.path))
      .filter((system) => named.has(system));
    return [
      ...members.filter((name) => name in feature && !contents[file]?.exports.includes(name)),
      ...systems.filter((system) => !contents[file]?.systems.includes(system)),
    ].map((name) => `${file}: ${name}`);
  });
  expect((await Promise.all(missing)).flat()).toEqual([]);
});
