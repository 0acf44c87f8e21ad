import { availableParallelism } from 'node:os';
import type { Plugin } from 'vitest/config';

/**
 * The test runner hands a worker that is alone, as on a machine with two cores, all files at once. They would run in one
 * page, where each finds the customers, screens and clocks of those before it. So there are two workers at least.
 */
export const pageForEachFile: Plugin = {
  name: 'page-for-each-file',
  configureVitest({ vitest, project }) {
    const { maxWorkers = availableParallelism() - 1 } = vitest.config;
    project.config.maxWorkers = Math.max(2, maxWorkers);
  },
};
