import { availableParallelism } from 'node:os';
import type { Plugin } from 'vitest/config';

/**
 * If there's only one worker, as on a machine with two cores, the test runner gives it all files at once. They would then share
 * one page and find the customers, screens and clocks of earlier files. So this makes sure that there are at least two workers.
 */
export const pageForEachFile: Plugin = {
  name: 'page-for-each-file',
  configureVitest({ vitest, project }) {
    // Workers often wait for their next modules, so there's one more than processors.
    const { maxWorkers = availableParallelism() + 1 } = vitest.config;
    project.config.maxWorkers = Math.max(2, maxWorkers);
  },
};
