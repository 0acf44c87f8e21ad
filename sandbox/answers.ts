import type { Answer } from './bank/answer';

const features = import.meta.glob<{ answers: Answer[] }>('../src/**/sandbox.ts');

/** What the features have the bank answer. One that can't load doesn't silence the others. */
export async function featureAnswers(): Promise<Answer[]> {
  const loaded = await Promise.allSettled(Object.values(features).map((load) => load()));
  return loaded.flatMap((module) => {
    if (module.status === 'fulfilled') return module.value.answers;
    console.error('The answers of a sandbox.ts are missing:', module.reason);
    return [];
  });
}
