/*
 * Runs expression texts through `evaluate` and compares the outcome with a fixed result, an error
 * or the platform's own behaviour. The tables cover accepted syntax, refused access and work that
 * has to be cut off. The last test generates its cases by pairing patterns with texts, so each
 * pair checks the literal reader, `Pattern` and the `replace` method together.
 */
import { expect, test } from 'vitest';
import { evaluate } from './evaluate';

test.each<[string, unknown, unknown]>([
  ['__value >= 10 && __value % 5 === 0', 15, true],
  ['__value.trim().split(" ").length > 1', ' Ana ', false],
  ['Number(__value) == 7 ? "sim" : "não"', '07', 'sim'],
  ['["a", "b"].includes(__value.toLowerCase())', 'B', true],
  ['typeof __value === "undefined" || __value.length > 0', undefined, true],
  ['__value?.conta?.numero ?? "sem"', {}, 'sem'],
  ['Math.max(-__value, 1 + 2 * 3) / 2', 1, 3.5],
  [String.raw`/^\d\d9\d{8}$/.test(__value.replace(/\D/g, ''))`, '(61) 99876-5432', true],
  [String.raw`(__value.match(/\d/g) || []).length`, 'a1b22', 3],
  [String.raw`__value.split(/\s+/).length`, 'Ana  de Sá', 3],
  [String.raw`/[\u{1F600}-\u{1F64F}]/u.test(__value)`, 'oi 😀', true],
  ['/^[^<>]*$/.test(__value)', 'a'.repeat(15_000), true],
  ['!/[/]x/i.test(__value)', 'a/X', false],
  ['__value.substr(-2) !== "00" && Number.isFinite(__value.charCodeAt(0))', '1201', true],
  ['__value.replaceAll(".", "").lastIndexOf("9") + __value.search(/\\d/)', 'a1.2.9', 4],
])('%s', (expression, __value, value) => {
  expect(evaluate(expression, { __value })).toBe(value);
});

// The rows fail at different stages. `toString` isn't an own variable, `owner.logOut` finds a
// function where only data may be read, and `1; 2` parses to a node type that has no handler.
test.each([
  'globalThis',
  'this',
  'toString',
  'Function("return 1")()',
  '__value.constructor',
  '__value["const" + "ructor"]("x")',
  '__value[["__proto__"]]',
  '__value.trim.call',
  '/a/.matcher',
  'owner.logOut()',
  'owner.logOut',
  'Math.constructor("x")',
  '__value = 1',
  '1; 2',
  '__value.repeat(1e9)',
  '',
])("can't access anything with %s", (expression) => {
  expect(() => evaluate(expression, { __value: 'a', owner: { logOut: () => true } })).toThrow();
});

// The last row grows from 61 characters to 301, 1501 and 7501. The fourth join would add 7500 * 4
// = 30,000 characters, which is over the limit of 20,000, so it throws.
test.each([
  ['a pattern that never stops trying', '/^(a+)+$/.test(__value)'],
  ['a pattern that repeats nothing', '/((){9999}){9999}/.test(__value)'],
  ['a text that doubles', `__value${'.split("").join("aaaa")'.repeat(30)}`],
])('%s ends', (_, expression) => {
  expect(() => evaluate(expression, { __value: `${'a'.repeat(60)}!` })).toThrow();
});

// 15,000 letters have 14,999 gaps, so filling each with the whole text would make about 225
// million characters. The message is checked because `run` has a similar limit, but applies it
// only to a finished value.
test.each(['__value.split("").join(__value)', '__value.replace(/a/g, __value)'])("%s is refused before it's created", (text) => {
  expect(() => evaluate(text, { __value: 'a'.repeat(15_000) })).toThrow(/so long a text/);
});

test('a caller can add its own functions', () => {
  expect(evaluate('twice(store.amount)', { store: { amount: 4 } }, { twice: (amount) => amount * 2 })).toBe(8);
});

test('patterns work as on the phone', () => {
  const patterns = [
    /^(?=.*\d)(?!.*\s).{4,6}$/g,
    /\b(ab|a)c?\b/gi,
    /a*?b+/g,
    /x*/g,
    /[^\w.-]+|\./g,
    /(?:a|b){2}/g,
    /^\p{L}+$/gu,
    /(\w)\1/g,
    /^((a)|b)+\1/g,
  ];
  for (const own of patterns) {
    for (const text of ['', 'ab1c', 'AB ac abc', 'aab bb', 'a.b@c-d', 'ação']) {
      // Inserting the pattern into the text writes it as a literal with its flags, so it's read
      // back by the parser hook.
      const replaced = evaluate(`__value.replace(${own}, '_')`, { __value: text });
      expect(replaced, `${own} in "${text}"`).toBe(text.replace(own, '_'));
    }
  }
});
