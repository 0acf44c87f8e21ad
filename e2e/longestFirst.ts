import { BaseSequencer, type TestSpecification } from 'vitest/node';

const LONG = ['whole-menu-person', 'whole-menu', 'one-life', 'onboarding', 'nothing-left', 'checkout'];

/** Files that take minutes start first, so that the others don't have to wait for them at the end. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files);
    return [...new Set([...LONG.flatMap((name) => sorted.filter(({ moduleId }) => moduleId.includes(`/${name}`))), ...sorted])];
  }
}
