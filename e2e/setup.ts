import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildPage } from './buildPage';
import { findChromium } from './chromium';

declare module 'vitest' {
  interface ProvidedContext {
    chromium: string;
    /** In walks: what is still fading in has too little contrast. Benchmarks measure the motion too. */
    wantsLessMotion?: boolean;
    /** The folder of the production build. */
    build: string;
  }
}

/** Before all walks: a browser, and the application as customers get it. */
export default async function setup(project: TestProject) {
  project.provide('chromium', findChromium());
  const folder = await mkdtemp(join(tmpdir(), 'kov-'));
  await buildPage('index.html', folder);
  project.provide('build', folder);
  return () => rm(folder, { recursive: true });
}
