import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { placeOf } from './native-screen';

test('the stand-in can name every native screen that the app opens', () => {
  const files = readdirSync('src', { recursive: true }).map((file) => `src/${file}`);
  const texts = files.filter((file) => /(?<!\.test)\.tsx?$/.test(file)).map((file) => readFileSync(file, 'utf8'));
  const named = texts.flatMap((text) => [
    ...text.matchAll(/(tela\/\w+)\//g),
    ...text.matchAll(/NATIVE_SCREEN, target: '(\w+)'/g),
  ]);
  const actions = [...new Set(named.map(([, action]) => action))];
  expect(actions.length).toBeGreaterThan(20);
  expect(actions.filter((action) => !placeOf(action))).toEqual([]);
});
