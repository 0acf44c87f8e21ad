/**
 * Writes a branch or account number with its check digit: "01234" and "123-4" both become "123-4". A single digit stays as it is.
 */
export function withCheckDigit(text?: string | number | null): string {
  const digits = String(text ?? '')
    .toUpperCase()
    .replace(/[^\dX]/g, '')
    .replace(/^0+(?=.)/, '');
  return digits.replace(/(.)(.)$/, '$1-$2');
}

/** "123-4" is "123". */
export const withoutCheckDigit = (text: string | number): string => withCheckDigit(text).split('-')[0];
