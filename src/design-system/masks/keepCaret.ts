import { removeLetters } from '../theme/words';

/**
 * When a mask changes the text, browsers move the cursor to the end. This moves it back to where the customer is typing, by
 * keeping the number of digits to its right.
 */
export function keepCaret(input: Partial<HTMLInputElement> | null | undefined, shown: string) {
  const { selectionStart, value } = input ?? {};
  if (typeof selectionStart !== 'number' || !value || value === shown || selectionStart === value.length) return;
  const toTheRight = removeLetters(value.slice(selectionStart)).length;
  let caret = shown.length;
  for (let passed = 0; caret > 0 && passed < toTheRight; caret -= 1) {
    if (/\d/.test(shown[caret - 1])) passed += 1;
  }
  while (caret > 0 && /\D/.test(shown[caret - 1])) caret -= 1; // characters of the mask can't be deleted, so the cursor skips them
  queueMicrotask(() => input?.setSelectionRange?.(caret, caret)); // after React has updated the text
}
