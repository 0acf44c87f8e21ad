/*
 * Finds the answers to a request of the sandbox bank and gathers whatever else the features'
 * `sandbox.ts` files export. `contents` tells which files are worth loading for an export or a
 * system, and `loadFile` imports each of them once. The answers of the core take precedence and
 * need no feature file.
 */
import type { Bank } from './bank/bank';
import type { Customer } from './bank/customers';
import type { Account } from './bank/ledger';
import type { Answer } from './bank/requests/answer';
import { coreAnswers, type EveryExport, type FeatureSandbox } from './bank/requests/core-answers';
import { isFor } from './bank/requests/read-request';
import { type Contents, contents, systemOf } from './contents';
import { menuOf } from './menu/menu';

export { forPhones } from './documents/for-phones';

const files = import.meta.glob<FeatureSandbox>('../src/**/sandbox.ts');
/**
 * Holds promises rather than loaded files, so simultaneous calls share one import. A failed one
 * stays here too and fails again for later callers.
 */
const features = new Map<string, Promise<FeatureSandbox>>();

/** Loads the features' files with these contents. Files with unknown contents are always loaded. */
function load(isNeeded: (contents: Contents) => boolean): Promise<FeatureSandbox[]> {
  // Files marked `acts` are loaded whatever is asked for.
  const needed = Object.keys(files).filter((file) => {
    const known = contents[file];
    return !known || known.acts || isNeeded(known);
  });
  return Promise.all(needed.map(loadFile));
}

function loadFile(file: string): Promise<FeatureSandbox> {
  const known = features.get(file);
  if (known) return known;
  // Without this file, the bank would seem to know nothing of the feature. So the bank stops until the file is mended.
  const feature = files[file]().catch((problem) => {
    const advice = 'The bank runs without React Native, so this file may not import anything that needs it.';
    throw new Error(`${file.replace('../', '')} can't be loaded. ${advice} ${problem}`, { cause: problem });
  });
  features.set(file, feature);
  return feature;
}

/** What the files named `sandbox.ts` export under this name. */
export const everyExport: EveryExport = async (name) => {
  const exporting = await load(({ exports }) => exports.includes(name));
  return exporting.flatMap((feature) => (feature[name] ?? []) as any);
};

/**
 * The core gets the function, not its results, so creating it here doesn't wait for the feature
 * files.
 */
const ofCore = coreAnswers(everyExport);

export const everyAnswer = async () => [...(await everyExport('answers')), ...ofCore];

/**
 * Looks in the core, then in the files listed for the path's system, and at last in all files.
 * Only a request that nobody near answers pays for loading everything.
 */
export async function findAnswers(method: string, path: string): Promise<Answer[]> {
  const matching = (answers: Answer[]) => answers.filter((answer) => isFor(answer.operation, method, path));
  const inCore = matching(ofCore);
  if (inCore.length > 0) return inCore;
  const system = systemOf(path);
  const likely = await load(({ systems }) => systems.includes(system));
  const found = matching(likely.flatMap(({ answers = [] }) => answers));
  return found.length > 0 ? found : matching(await everyAnswer());
}

export const sampleMenu = async (customer: Customer, account?: Account) => menuOf(customer, account, await everyExport('menu'));

export async function sampleFile(name: string, bank: Bank): Promise<string | undefined> {
  const offered = (await everyExport('files')).flatMap((offer) => Object.entries(offer));
  // If two files offer the same name, the later one wins. An unknown name gives `undefined`.
  return new Map(offered).get(name)?.(bank);
}
