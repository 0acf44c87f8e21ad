import { isForDevelopment, isScreenTable } from './rules.mjs';

/** For example, "src/base/home/tabs/tabs.ts" belongs to the feature "base/home". */
const featureOf = (file) => /^src\/([^/]+\/[^/.]+)(\/|$)/.exec(file)?.[1];
const areaOf = (feature) => feature.split('/')[0];

// The core has its own fixed order. The folders of the kits belong together and aren't features.
const HAS_NO_FEATURES = ['core', 'design-system', 'ui-kit', 'bundles'];

/** For each feature, the other features of its area that it uses, each with one import as an example. */
function usesOf(imports) {
  const uses = new Map();
  for (const [file, target] of imports) {
    const [from, to] = [featureOf(file), featureOf(target)];
    if (!from || !to || from === to || areaOf(from) !== areaOf(to) || HAS_NO_FEATURES.includes(areaOf(from))) continue;
    // Tables of screens import many features, but only to list what is in a bundle.
    if (isForDevelopment(file) || isScreenTable(file)) continue;
    if (!uses.has(from)) uses.set(from, new Map());
    uses.get(from).set(to, `${file} imports ${target}`);
  }
  return uses;
}

/** The shortest chain of imports from a feature back to itself. */
function circleThrough(start, uses) {
  const ways = [[start]];
  const seen = new Set();
  for (const way of ways) {
    for (const next of uses.get(way.at(-1))?.keys() ?? []) {
      if (next === start) return way;
      if (!seen.has(next)) ways.push([...way, next]);
      seen.add(next);
    }
  }
  return undefined;
}

/** Finds features of the same area that import each other. `imports` contains pairs of a file and a file that it imports. */
export function circlesOf(imports) {
  const uses = usesOf(imports);
  const circles = [...uses.keys()].map((feature) => circleThrough(feature, uses)).filter(Boolean);
  const told = new Set();
  return circles
    .sort((a, b) => a.length - b.length)
    .flatMap((circle) => {
      if (circle.some((feature) => told.has(feature))) return [];
      for (const feature of circle) told.add(feature);
      const steps = circle.map((feature, index) => `  ${uses.get(feature).get(circle[(index + 1) % circle.length])}`);
      return [
        `${[...circle, circle[0]].join(' → ')} is a circle:`,
        ...steps,
        `Move what both need into the lower feature or into ${areaOf(circle[0])}/shared, or open the other's screen by its name. Steps of one flow belong in one feature.`,
      ].join('\n');
    });
}
