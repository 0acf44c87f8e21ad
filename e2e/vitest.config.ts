import { defineConfig } from 'vitest/config';
import { LongestFirst } from './longestFirst.ts';

/** Belongs to each project: what they all extend would run once more by itself, and build everything twice. */
const globalSetup = 'e2e/setup.ts';

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    setupFiles: 'e2e/hooks.ts',
    // Each file starts a browser, which needs more than one processor.
    maxWorkers: '75%',
    sequence: { sequencer: LongestFirst },
    // The bank's time zone, so that tests know its days.
    env: { TZ: 'America/Sao_Paulo', KOV_CAMPAIGNS: 'off' },
    // Only a limit for tests that hang. On a busy machine a walk with two customers takes more than a minute.
    testTimeout: 120_000,
    hookTimeout: 60_000,
    projects: [
      {
        extends: true,
        // Without isolation, the files of a process share one browser.
        test: {
          name: 'walks',
          globalSetup,
          include: ['{e2e/walks,src/**}/*.walk.ts'],
          provide: { isWalk: true },
          isolate: false,
        },
      },
      // Together these take as long as a third of the other walks, so they aren't part of `npm test`.
      { extends: true, test: { name: 'homes', globalSetup, include: ['e2e/homes/*.walk.ts'], provide: { isWalk: true } } },
      { extends: true, test: { name: 'benches', globalSetup, include: ['e2e/benches/*.bench.ts'], fileParallelism: false } },
    ],
  },
});
