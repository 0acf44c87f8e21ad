import { BaseSequencer, type TestSpecification } from 'vitest/node';

const LONG = ['whole-menu', 'one-life', 'opening', 'nothing-left', 'checkout'];

/** What takes minutes begins first, or all would wait for it in the end. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files);
    return [...new Set([...LONG.flatMap((name) => sorted.filter(({ moduleId }) => moduleId.includes(`/${name}`))), ...sorted])];
  }
}
