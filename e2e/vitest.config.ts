import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globalSetup: 'e2e/setup.ts',
    // The bank lives in the same time zone as the phones that visit it.
    env: { TZ: 'America/Sao_Paulo', KOV_CAMPAIGNS: 'off' },
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      { extends: true, test: { name: 'walks', include: ['e2e/*.walk.ts'], provide: { wantsLessMotion: true } } },
      { extends: true, test: { name: 'benches', include: ['e2e/*.bench.ts'], fileParallelism: false } },
    ],
  },
});
