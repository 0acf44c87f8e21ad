// From the ground up. A folder may use what stands before it; all that isn't named here is an area of the bank.
const GROUND = [['core'], ['design-system'], ['ui-kit'], ['journeys'], ['templates', 'engagement']];
const AREAS = GROUND.length;
const BUNDLES = AREAS + 1;

const isTest = (file) => /\.test\.tsx?$/.test(file);
const isScreenTable = (file) => /\/screens(\.ts)?$/.test(file);
const isSandbox = (file) => /^sandbox(\/|$)|\/sandbox(\.ts)?$/.test(file);

function levelOf(folder) {
  if (folder === 'bundles') return BUNDLES;
  const level = GROUND.findIndex((folders) => folders.includes(folder));
  return level < 0 ? AREAS : level;
}

/** What is wrong when `file` imports `target` (paths from the project's root), and what to do about it. */
export function problemOf(file, target) {
  const forDevelopment = isTest(file) || isSandbox(file);
  if (isSandbox(target)) {
    return forDevelopment ? undefined : 'the sandbox never ships. Only tests and files named sandbox.ts may use it.';
  }
  if (isScreenTable(target) && !isScreenTable(file) && !isTest(file) && !file.startsWith('src/bundles/')) {
    return 'whoever uses this file would carry all the screens. Leave the table to the bundles, and open a screen by its name.';
  }
  const [place, to, ...inside] = target.split('/');
  if (place !== 'src') return 'what ships stands in src/. Move there what both sides need.';
  const from = file.split('/')[1];
  // A test may walk through the screens of a whole bundle.
  if (from === to || (isTest(file) && to === 'bundles')) return undefined;
  if (levelOf(to) > levelOf(from)) {
    return `${from} lies under ${to}. Move the common part down, or let ${to} hand it over (a parameter, a registration in core/ports).`;
  }
  if (levelOf(to) === levelOf(from) && inside.join('/').replace(/^index$/, '') !== '') {
    return `use only what src/${to}/index.ts offers, or open one of the screens of ${to} by its name.`;
  }
  return undefined;
}
