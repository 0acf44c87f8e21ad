/*
 * Builds small releases with split, moduleId and writeScript, then runs their scripts in one
 * simulated runtime, as on a phone. Bundles from different releases are mixed there, to show which
 * copy of a module wins. Each module exports its text and what it imports, so the tests can follow
 * `used` from a bundle's entry down to any module.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, test } from 'vitest';
import { moduleId } from './module-id.mjs';
import { startRuntime } from './runtime.mjs';
import { writeScript } from './script.mjs';
import { split } from './split.mjs';

const metroRuntime = readFileSync(createRequire(import.meta.url).resolve('metro-runtime/polyfills/require'), 'utf8');

/** A module in Metro's format. It exports its text and the exports of the modules that it uses. */
function moduleOf(path, [text, ...used]) {
  // Metro passes the ids in the order of `dependencies`, so `used[0]` is the first name listed
  // after the module's text.
  const code = `__d(function (g, require, i, a, module, e, ids) { module.exports = { text: "${text}", used: ids.map((id) => require(id)) } });`;
  const dependencies = new Map(used.map((name) => [name, { absolutePath: `/${name}`, data: { data: {} } }]));
  return { path, dependencies, output: [{ type: 'js/module', data: { code, lineCount: 1 } }] };
}

/** Builds the bundles of a release from the text of each module and the names of the modules that it uses. */
function release(sources, names) {
  const modules = new Map(Object.entries(sources).map(([name, source]) => [`/${name}`, moduleOf(`/${name}`, source)]));
  const entries = Object.fromEntries(names.map((name) => [name, `/${name}`]));
  const { bundles, versionOf } = split(modules, entries, 'base', ['/core', '/journey']);
  const idOf = moduleId('/', versionOf);
  const built = (name) => ({ code: writeScript(bundles[name], entries[name], idOf), id: idOf(entries[name]) });
  return Object.fromEntries(names.map((name) => [name, built(name)]));
}

/** Runs the bundles on the same phone and returns what each exports. */
function onPhone(...bundles) {
  const runtime = startRuntime();
  // The scripts from release don't contain Metro's runtime, so it runs once here, before any
  // bundle calls `__d`. The empty prefix matches the `globalPrefix` in writeScript.
  runtime.run(`var __DEV__ = false, __METRO_GLOBAL_PREFIX__ = ''; ${metroRuntime}`);
  // The base must come first: the others require core and journey, but don't contain them.
  return bundles.map(({ code, id }) => {
    runtime.run(code);
    return runtime.load(id);
  });
}

const first = {
  core: ['core'],
  journey: ['journey', 'core'],
  base: ['base', 'core', 'scan'],
  scan: ['scan', 'rules'],
  rules: ['old rules'],
  pix: ['pix', 'scan', 'keys'],
  keys: ['keys', 'core'],
};
const earlier = release(first, ['base', 'pix']);

test("a new bundle doesn't change the others, and starts on an earlier base bundle", () => {
  const later = release({ ...first, cards: ['cards', 'keys', 'journey'] }, ['cards', 'base', 'pix']);
  expect([later.base, later.pix]).toEqual([earlier.base, earlier.pix]);
  expect(later.cards.code).not.toMatch(/"core"|"journey"/);

  const [, cards] = onPhone(earlier.base, later.cards);
  expect(cards.used.map(({ text }) => text)).toEqual(['keys', 'journey']);
});

test('a bundle keeps working with a base bundle that no longer uses its area', () => {
  const later = release({ ...first, base: ['base', 'core'] }, ['base', 'pix']);
  // Pix has its own copy of scan, which runs when the base doesn't define that id.
  expect(onPhone(later.base, earlier.pix)[1].used[0].text).toBe('scan');
});

test("an area's code in two bundles only runs once while it's identical, and never replaces a newer version", () => {
  const [base, pix] = onPhone(earlier.base, earlier.pix);
  // Both copies of scan have the same id, so the runtime keeps the base's and pix gets the very
  // same object.
  expect(pix.used[0]).toBe(base.used[1]);

  // Only rules changes, but scan's version also covers what it imports. So both get new ids, and
  // pix doesn't end up with the base's old scan.
  const [, renewed] = onPhone(earlier.base, release({ ...first, rules: ['new rules'] }, ['base', 'pix']).pix);
  expect(renewed.used[0].used[0].text).toBe('new rules');
});
