import { beforeAll, expect, inject, test } from 'vitest';
import { buildPage } from '../buildPage';
import { longestFrame, openOnPhone } from './frames';
import { compareStarts } from './measure';

const address = 'lists/e2e/benches/lists/index.html';
const isReady = () => document.body.textContent.includes('Lançamento 10');

beforeAll(() => buildPage('e2e/benches/lists/index.html', `${inject('build')}/lists`), 60_000);

const kinds = [
  ['a list', ''],
  ['a classic list in sections', '&by-day'],
];

test.each(kinds)(
  '%s with 10,000 rows shows the first ones as quickly as one with 100',
  async (_, kind) => {
    const [few, many] = await compareStarts([100, 10_000].map((rows) => ({ path: `${address}?rows=${rows}${kind}`, isReady })));
    console.table({ '100 rows': few, '10,000 rows': many });
    expect(many.milliseconds / few.milliseconds).toBeLessThanOrEqual(1.1);
  },
  300_000,
);

test.each(kinds)(
  '%s with 10,000 rows scrolls smoothly',
  async (_, kind) => {
    const longest = await longestFrame(() => openOnPhone(`${address}?rows=10000${kind}`, isReady));
    console.log(`Longest frame: ${longest} ms`);
    expect(longest).toBeLessThanOrEqual(50);
  },
  300_000,
);
