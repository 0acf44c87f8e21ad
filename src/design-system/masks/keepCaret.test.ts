/*
 * Imitates a browser field: each key goes in at the cursor, the mask formats the result, and the
 * cursor jumps to the end if the text was changed. keepCaret then has to bring it back before the
 * next key, or the following digits would land in the wrong place.
 */
import { expect, it, vi } from 'vitest';
import { DefaultMasks, type MaskName } from './default-masks';
import { keepCaret } from './keepCaret';

it.each<[typed: string, place: number, text: string, shown: string, name?: MaskName]>([
  ['10031984', 0, '14/08/1991', '10/03/1984', 'date'],
  ['31984', 4, '10/08/1991', '10/03/1984', 'date'],
  ['98', 4, '529.982.247-25', '529.989.822-47', 'cpf'],
  ['123', 0, '0,01', '1.230,01', 'decimal'],
])('in a browser, typing "%s" at place %i of "%s" shows "%s"', async (typed, place, text, result, name) => {
  const mask = name && new DefaultMasks[name]();
  let shown = text;
  let caret = place;
  for (const sign of typed) {
    const value = shown.slice(0, caret) + sign + shown.slice(caret);
    const selectionStart = caret + 1;
    const format = mask?.getValue(value, shown) ?? value;
    // Cuts the text as a full field would. Amounts are exempt, since "0,01" has to grow to
    // "1.230,01".
    shown = name === 'decimal' ? format : format.slice(0, text.length);
    caret = value === shown ? selectionStart : shown.length;
    const setSelectionRange = (start: number | null) => {
      caret = start ?? 0;
    };
    keepCaret({ value, selectionStart, setSelectionRange }, shown);
    // keepCaret moves the cursor in a microtask, which this lets run first.
    await Promise.resolve();
  }
  expect(shown).toBe(result);
});

it("a key that doesn't fit leaves the cursor where it was", async () => {
  const setSelectionRange = vi.fn();
  // The x made the text one character longer, so the cursor goes from 5 back to 4.
  keepCaret({ value: 'Ana xReis', selectionStart: 5, setSelectionRange }, 'Ana Reis');
  await Promise.resolve();
  expect(setSelectionRange).toHaveBeenCalledWith(4, 4);
});
