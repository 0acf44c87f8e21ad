import { copyFile, mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildBank } from '../sandbox/server';
import { buildPage } from './buildPage';
import { findChromium } from './chromium';

declare module 'vitest' {
  interface ProvidedContext {
    chromium: string;
    /** Walks leave out what only takes time. Benchmarks measure the app as customers use it. */
    isWalk?: boolean;
    /** The folder with the production build. */
    build: string;
    /** The folder with the build of the sandbox bank. */
    bank: string;
  }
}

/** Runs before all walks: finds a browser, and builds the app and the bank. */
export default async function setup(project: TestProject) {
  project.provide('chromium', findChromium());
  const [page, bank] = await Promise.all([mkdtemp(join(tmpdir(), 'kov-')), mkdtemp('node_modules/.kov-bank-')]);
  await Promise.all([buildPage('index.html', page), buildBank(bank)]);
  // Checks accessibility. Browsers keep scripts that come from an address, and compile them only once.
  await copyFile('node_modules/axe-core/axe.min.js', join(page, 'axe.min.js'));
  project.provide('build', page);
  project.provide('bank', resolve(bank));
  return () => Promise.all([page, bank].map((folder) => rm(folder, { recursive: true })));
}
