import { expect, test } from 'vitest';
import { split } from './split.mjs';

const graph = (imports) =>
  new Map(
    Object.entries(imports).map(([file, needed]) => [
      file,
      { dependencies: new Map(needed.map((absolutePath) => [absolutePath, { absolutePath }])) },
    ]),
  );

test('each module comes once: with its only bundle, or with the base bundle', () => {
  const modules = graph({
    base: ['core', 'login'],
    login: [],
    pix: ['core', 'keys', 'journey'],
    cards: ['journey', 'card'],
    core: [],
    kit: ['library'],
    library: [],
    keys: ['keys/index'],
    'keys/index': ['keys'],
    journey: ['sign'],
    sign: ['core'],
    card: ['kit'],
  });
  const bundles = split(modules, { cards: 'cards', base: 'base', pix: 'pix' }, 'base', ['kit']);

  const files = Object.fromEntries(Object.entries(bundles).map(([name, held]) => [name, [...held.keys()].sort()]));
  expect(files).toEqual({
    base: ['base', 'core', 'journey', 'kit', 'library', 'login', 'sign'],
    cards: ['card', 'cards'],
    pix: ['keys', 'keys/index', 'pix'],
  });
  expect(Object.keys(bundles)[0]).toBe('base');
});
