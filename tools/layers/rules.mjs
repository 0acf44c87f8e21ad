// Lowest layer first. A folder may import from those before it. Every folder that isn't listed here is an area of the bank.
const GROUND = [['core'], ['design-system'], ['ui-kit'], ['journeys'], ['templates', 'engagement']];
const AREAS = GROUND.length;
const BUNDLES = AREAS + 1;

// The folders of src/core, lowest layer first.
const CORE = `records events text date ports shell user state storage flags accounts features analytics errors request query
  publisher files device bundles navigation authorisation operations open define-bundle`.split(/\s+/);

const isTest = (file) => /\.test\.tsx?$/.test(file);
export const isScreenTable = (file) => /\/screens(\.ts)?$/.test(file);
const isSandbox = (file) => /^sandbox(\/|$)|\/sandbox(\.ts)?$/.test(file);

/** Helpers for tests, such as `testing.ts`. */
const isTesting = (file) => /\/testing(-\w+)?(\.tsx?)?$/.test(file);

export const isForDevelopment = (file) => isTest(file) || isSandbox(file) || isTesting(file);

function problemInCore(from, to) {
  const unknown = [from, to].find((folder) => !CORE.includes(folder));
  if (unknown) return `give core/${unknown} its place in the list CORE of tools/layers/rules.mjs.`;
  if (CORE.indexOf(to) <= CORE.indexOf(from)) return undefined;
  return `core/${from} lies under core/${to}. Take a type from core/records, move the common part down, or move the caller up.`;
}

function levelOf(folder) {
  if (folder === 'bundles') return BUNDLES;
  const level = GROUND.findIndex((folders) => folders.includes(folder));
  return level < 0 ? AREAS : level;
}

/** Returns what is wrong if `file` imports `target` (both as paths from the project's root), and how to fix it. */
export function problemOf(file, target) {
  const servesTests = isTest(file) || isTesting(file);
  if (isSandbox(target)) {
    return isForDevelopment(file) ? undefined : 'the sandbox never ships. Only tests and files named sandbox.ts may use it.';
  }
  if (isTesting(target) && !servesTests) return 'what tests share never ships. Move there what the application needs.';
  if (isScreenTable(target) && !isScreenTable(file) && !servesTests && !file.startsWith('src/bundles/')) {
    return 'whoever uses this file would carry all the screens. Leave the table to the bundles, and open a screen by its name.';
  }
  const [place, to, ...inside] = target.split('/');
  if (place !== 'src') return 'what ships stands in src/. Move there what both sides need.';
  const from = file.split('/')[1];
  if (from === 'core' && to === 'core' && !isForDevelopment(file)) return problemInCore(file.split('/')[2], inside[0]);
  // A test may go through the screens of a whole bundle.
  if (from === to || (servesTests && to === 'bundles')) return undefined;
  if (levelOf(to) > levelOf(from)) {
    return `${from} lies under ${to}. Move the common part down, or let ${to} hand it over (a parameter, a registration in core/ports).`;
  }
  if (levelOf(to) === levelOf(from) && inside.join('/').replace(/^index$/, '') !== '') {
    return `use only what src/${to}/index.ts offers, or open one of the screens of ${to} by its name.`;
  }
  return undefined;
}
