import type { Answer } from './bank/answer';
import { coreAnswers, type FeatureSandbox } from './bank/core-answers';

const features = import.meta.glob<FeatureSandbox>('../src/**/sandbox.ts');

let all: Promise<Answer[]> | undefined;

/** All that the bank answers. */
export function everyAnswer(): Promise<Answer[]> {
  all ??= collect();
  return all;
}

/** A feature whose answers can't load doesn't silence the others. */
async function collect() {
  const loaded = await Promise.allSettled(Object.values(features).map((load) => load()));
  const modules = loaded.flatMap((module) => {
    if (module.status === 'fulfilled') return module.value;
    console.error('The answers of a sandbox.ts are missing:', module.reason);
    return [];
  });
  return [...modules.flatMap(({ answers = [] }) => answers), ...coreAnswers(modules)];
}
