import { onlyDigits } from '@/core/text';

/** Where the cursor belongs in the shown text, so that it stays where the customer is typing. */
function caretIn(shown: string, value: string, selectionStart: number): number {
  if (value.startsWith(shown)) return Math.min(selectionStart, shown.length);
  const before = selectionStart - (value.length - shown.length);
  const isRefused = before < selectionStart && shown === value.slice(0, before) + value.slice(selectionStart);
  if (isRefused) return before; // the field was full
  const [typed, kept] = [value, shown].map(onlyDigits);
  // If the field was full, its last digits have been pushed out.
  const lost = typed.startsWith(kept) ? typed.length - kept.length : 0;
  const toTheRight = onlyDigits(value.slice(selectionStart)).length - lost;
  let caret = shown.length;
  for (let passed = 0; caret > 0 && passed < toTheRight; caret -= 1) {
    if (/\d/.test(shown[caret - 1])) passed += 1;
  }
  while (caret > 0 && /\D/.test(shown[caret - 1])) caret -= 1; // characters of the mask can't be deleted, so the cursor skips them
  return caret;
}

/** When a mask changes the text, browsers move the cursor to the end. This moves it back. */
export function keepCaret(input: Partial<HTMLInputElement> | null | undefined, shown: string) {
  const { selectionStart, value } = input ?? {};
  if (typeof selectionStart !== 'number' || !value || value === shown || selectionStart === value.length) return;
  const caret = caretIn(shown, value, selectionStart);
  queueMicrotask(() => input?.setSelectionRange?.(caret, caret)); // after React has updated the text
}
