/** Branch or account number with its check digit: "01234" and "123-4" are "123-4", a lone digit stays alone. */
export function withCheckDigit(text?: string | number | null): string {
  const digits = String(text ?? '')
    .toUpperCase()
    .replace(/[^\dX]/g, '')
    .replace(/^0+(?=.)/, '');
  return digits.replace(/(.)(.)$/, '$1-$2');
}

/** "123-4" is "123". */
export const withoutCheckDigit = (text: string | number): string => withCheckDigit(text).split('-')[0];
