import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildBank } from '../sandbox/server';
import { buildPage } from './buildPage';
import { findChromium } from './chromium';

declare module 'vitest' {
  interface ProvidedContext {
    chromium: string;
    /** In walks: what is still fading in has too little contrast. Benchmarks measure the motion too. */
    wantsLessMotion?: boolean;
    /** The folder of the production build. */
    build: string;
    /** That of the sandbox bank. */
    bank: string;
  }
}

/** Before all walks: a browser, the application as customers get it, and the bank. */
export default async function setup(project: TestProject) {
  project.provide('chromium', findChromium());
  const [page, bank] = await Promise.all([mkdtemp(join(tmpdir(), 'kov-')), mkdtemp('node_modules/.kov-bank-')]);
  await Promise.all([buildPage('index.html', page), buildBank(bank)]);
  project.provide('build', page);
  project.provide('bank', resolve(bank));
  return () => Promise.all([page, bank].map((folder) => rm(folder, { recursive: true })));
}
