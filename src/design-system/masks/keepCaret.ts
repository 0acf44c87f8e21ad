import { removeLetters } from '../theme/words';

/**
 * In a browser a text that the mask rewrites sends the caret to its end. This puts it back to where the customer
 * types: as many digits stay to its right as before.
 */
export function keepCaret(input: Partial<HTMLInputElement> | null | undefined, shown: string) {
  const { selectionStart, value } = input ?? {};
  if (typeof selectionStart !== 'number' || !value || value === shown || selectionStart === value.length) return;
  const toTheRight = removeLetters(value.slice(selectionStart)).length;
  let caret = shown.length;
  for (let passed = 0; caret > 0 && passed < toTheRight; caret -= 1) {
    if (/\d/.test(shown[caret - 1])) passed += 1;
  }
  while (caret > 0 && /\D/.test(shown[caret - 1])) caret -= 1; // a sign of the mask can't be deleted
  queueMicrotask(() => input?.setSelectionRange?.(caret, caret)); // the new text is in place by then
}
