import type { Bank } from './bank/bank';
import type { Customer } from './bank/customers';
import type { Answer } from './bank/requests/answer';
import { coreAnswers, type FeatureSandbox } from './bank/requests/core-answers';
import { menuOf } from './menu/menu';

const files = import.meta.glob<FeatureSandbox>('../src/**/sandbox.ts');

let features: Promise<FeatureSandbox[]> | undefined;
let all: Promise<Answer[]> | undefined;

/** What all files named `sandbox.ts` export. */
export function everyFeature(): Promise<FeatureSandbox[]> {
  features ??= collect();
  return features;
}

/** All that the bank answers. */
export function everyAnswer(): Promise<Answer[]> {
  all ??= everyFeature().then((modules) => [...modules.flatMap(({ answers = [] }) => answers), ...coreAnswers(modules)]);
  return all;
}

/** All that the engagement service hears. */
export const everyListener = async () => (await everyFeature()).flatMap(({ listeners = [] }) => listeners);

export async function sampleMenu(customer: Customer) {
  const entries = (await everyFeature()).flatMap(({ menu = [] }) => menu);
  return menuOf(customer, entries);
}

export async function sampleFile(name: string, bank: Bank): Promise<string | undefined> {
  const offered = (await everyFeature()).flatMap((feature) => Object.entries(feature.files ?? {}));
  return new Map(offered).get(name)?.(bank);
}

/** A feature whose answers can't load doesn't silence the others. */
async function collect() {
  const loaded = await Promise.allSettled(Object.values(files).map((load) => load()));
  return loaded.flatMap((module) => {
    if (module.status === 'fulfilled') return module.value;
    console.error('The answers of a sandbox.ts are missing:', module.reason);
    return [];
  });
}
