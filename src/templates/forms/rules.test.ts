/*
 * Checks the form rules and the parameter helpers with small descriptions, without rendering a
 * component. Several cases follow data through more than one function: names get their suffixes
 * before gather collects the values, and formatFormParameters then shapes what is sent. Expected
 * results include the fallbacks for broken rules, circular dependencies and unreadable text.
 */
import { expect, test } from 'vitest';
import { addInPath, parseJsonParameters } from '../description/reading';
import { addSuffixToDuplicatedNames, formatFormParameters } from '../frame/parameters';
import { gather, performValidation, shouldRender } from './rules';

test('the first rule that fails shows its message, even a malformed one; an empty rule never fails', () => {
  const rules = [
    { jsExpression: '', errorMessage: 'vazia' },
    { jsExpression: '__value > 1', errorMessage: 'pouco' },
    { jsExpression: '__value > 2' },
    { jsExpression: '__value < 4 || nowhere', errorMessage: 'quebrada' },
  ];
  // 2 breaks the third rule, which has no message, so the result is undefined as if it were valid.
  // 3 satisfies `__value < 4`, but 4 goes on to the unknown name, whose error counts as a failed
  // rule.
  expect([1, 2, 3, 4].map((value) => performValidation(value, rules))).toEqual(['pouco', undefined, undefined, 'quebrada']);
});

test('an item is visible while the field that it depends on is visible and has the right value', () => {
  const items = [
    { type: 'switch', name: 'more' },
    { type: 'checkboxGroup', name: 'ways', optionsList: [{ id: 1, checked: true }], visibleWhen: { name: 'more' } },
    { type: 'textInput', visibleWhen: { name: 'ways', values: [1] } },
    { type: 'switch', name: 'circle', toggled: true, visibleWhen: { name: 'circle' } },
  ];
  // The switch starts off, which hides the checkboxes and, through them, the text field, although
  // option 1 is ticked.
  expect(shouldRender(items, {})).toEqual([true, false, false, false]);
  // Without `values` the wanted value is true. The number 1 matches the stored '1', as both are
  // compared as text. The circular item stays hidden even though it is toggled.
  expect(shouldRender(items, { more: true })).toEqual([true, true, true, false]);
  // An empty array is a choice too, so the server's tick doesn't come back.
  expect(shouldRender(items, { more: true, ways: [] })).toEqual([true, true, false, false]);

  const refreshed = items.map((item) => ({ ...item, optionsList: [{ id: 2 }] }));
  // Option 1 is no longer offered, so the earlier choice of it doesn't count.
  expect(shouldRender(refreshed, { more: true, ways: ['1'] })).toEqual([true, true, false, false]);
});

test('several fields with the same name keep their order; those without a name are sent empty', () => {
  const named = (type: string, ...names: string[]) => names.map((name) => ({ type, name }));
  const items = addSuffixToDuplicatedNames([
    ...named('textInput', 'telefone', 'telefone', 'telefone', 'email'),
    ...named('dateField', 'dia'),
    ...named('password', 'pin'),
    { type: 'title' },
  ]);
  // The values are given in reverse to show that the order of the items decides. The third phone
  // has none, but adds no empty entry because the others share its base name.
  const { values, secrets } = gather(items, { 'telefone##2': 'B', 'telefone##1': 'A', dia: '2026-05-01', pin: '1234' });
  expect(formatFormParameters(values)).toEqual({ telefone: 'B', telefone__ARRAY: ['A', 'B'], email: '', dia: '01/05/2026' });
  expect(secrets).toEqual({ pin: '1234' });
});

test("a name from the server can't reach an object's prototype", () => {
  // JSON.parse creates an own key called `__proto__`, whereas an object literal would set the
  // prototype.
  const parameters = formatFormParameters(JSON.parse('{"__proto__": {"isAdmin": 1}, "__proto__##1": {"isAdmin": 1}}'));
  expect([parameters, parameters.isAdmin]).toEqual([{}, undefined]);
  // Text that stands in the way of a path is replaced by an object.
  expect(addInPath({ a: 'text' }, 'a.b', 1)).toEqual({ a: { b: 1 } });
  expect(addInPath({}, '__proto__.isAdmin', 1).isAdmin).toBeUndefined();
});

test('parameters sent as text can have either kind of quotes', () => {
  const read = (text: string) => parseJsonParameters(text, { b: 2 });
  // An apostrophe inside valid JSON has to survive, and a value that was read wins over the
  // default. Unreadable text leaves just the defaults.
  expect(["{'a': 1}", `{"b": "d'água"}`, 'nada'].map(read)).toEqual([{ a: 1, b: 2 }, { b: "d'água" }, { b: 2 }]);
});
