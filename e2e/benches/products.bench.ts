/*
 * Builds the record-list page into the build folder, opens it with 2,000 marketplace rows, and
 * fails if the longest frame exceeds 50 milliseconds.
 */
import { expect, inject, test } from 'vitest';
import { buildPage } from '../buildPage';
import { longestFrame, openOnPhone } from './frames';

test('2,000 products of the marketplace scroll smoothly', async () => {
  await buildPage('e2e/benches/records/index.html', `${inject('build')}/records`);
  const path = 'records/e2e/benches/records/index.html?of=marketplace&rows=2000';
  const longest = await longestFrame(() => openOnPhone(path, () => document.body.textContent.includes('Lançamento 5')));
  console.log(`Longest frame: ${longest} ms`);
  expect(longest).toBeLessThanOrEqual(50);
}, 400_000);
