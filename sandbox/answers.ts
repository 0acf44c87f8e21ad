import type { Bank } from './bank/bank';
import type { Customer } from './bank/customers';
import type { Answer } from './bank/requests/answer';
import { coreAnswers, type FeatureSandbox } from './bank/requests/core-answers';
import { menuOf } from './menu/menu';

const files = import.meta.glob<FeatureSandbox>('../src/**/sandbox.ts');

let features: Promise<FeatureSandbox[]> | undefined;
let all: Promise<Answer[]> | undefined;

/** The exports of all files named `sandbox.ts`. */
export function everyFeature(): Promise<FeatureSandbox[]> {
  features ??= collect();
  return features;
}

/** Every request that the bank can answer. */
export function everyAnswer(): Promise<Answer[]> {
  all ??= everyFeature().then((modules) => [...modules.flatMap(({ answers = [] }) => answers), ...coreAnswers(modules)]);
  return all;
}

/** Everything that the engagement service reacts to. */
export const everyListener = async () => (await everyFeature()).flatMap(({ listeners = [] }) => listeners);

export async function sampleMenu(customer: Customer) {
  const entries = (await everyFeature()).flatMap(({ menu = [] }) => menu);
  return menuOf(customer, entries);
}

export async function sampleFile(name: string, bank: Bank): Promise<string | undefined> {
  const offered = (await everyFeature()).flatMap((feature) => Object.entries(feature.files ?? {}));
  return new Map(offered).get(name)?.(bank);
}

/** If one feature's file can't be loaded, the others still work. */
async function collect() {
  const loaded = await Promise.allSettled(Object.values(files).map((load) => load()));
  return loaded.flatMap((module) => {
    if (module.status === 'fulfilled') return module.value;
    console.error('The answers of a sandbox.ts are missing:', module.reason);
    return [];
  });
}
