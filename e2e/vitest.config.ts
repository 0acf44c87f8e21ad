import { defineConfig } from 'vitest/config';
import { LongestFirst } from './longestFirst.ts';

export default defineConfig({
  test: {
    globalSetup: 'e2e/setup.ts',
    // Each file has a browser, which needs more than one processor.
    maxWorkers: '60%',
    sequence: { sequencer: LongestFirst },
    // The bank lives in the same time zone as the phones that visit it.
    env: { TZ: 'America/Sao_Paulo', KOV_CAMPAIGNS: 'off' },
    // Only for what hangs: on a busy machine a walk of two customers takes more than a minute.
    testTimeout: 120_000,
    hookTimeout: 60_000,
    projects: [
      { extends: true, test: { name: 'walks', include: ['e2e/walks/*.walk.ts'], provide: { wantsLessMotion: true } } },
      { extends: true, test: { name: 'benches', include: ['e2e/benches/*.bench.ts'], fileParallelism: false } },
    ],
  },
});
