import type { ReactNode } from 'react';

const DIGITS = '[\\d•*]';
const FIGURE = new RegExp(
  `(${[
    `(?:[-+−] ?)?(?:R\\$|US\\$|[€£]|\\b[A-Z]{3}(?= \\d[\\d.]*,\\d\\d)) ?-?${DIGITS}(?:[\\d•*.,]*${DIGITS})?`, // an amount with its sign
    `(?:\\+\\d{1,3} )?\\(${DIGITS}{2,3}\\) ?${DIGITS}{3,5}[- ]?${DIGITS}{4}`, // a phone, also of the USA
    '[\\da-f-]{36}', // a random key is too long to stay whole, and no figure within it may keep it from breaking at a hyphen
    '0[38]00 \\d{3} \\d{4}',
    '\\b\\d{1,2} de [a-z]{3}\\. de \\d{4}', // a date in words
    '\\b[A-Z][a-z]{2} \\d{1,2}, \\d{4}',
    `(?:Agência |Conta )?${DIGITS}+(?:[./-][\\d•*X]+)+(?: [·•](?= ))?`, // a document, an account, a date; no dot is left alone
  ].join('|')})`,
);

/** What is longer, such as a bar code, wouldn't fit on a small phone's line. */
const LONGEST = 22;

const isWritten = (part: unknown) => typeof part === 'string' || typeof part === 'number';

/** The content of a text, with each number, phone, document, date and amount in it as `draw` gives it. */
export function mapFigures(content: ReactNode, draw: (figure: string, place: number) => ReactNode): ReactNode {
  const text = Array.isArray(content) && content.every(isWritten) ? content.join('') : content;
  if (typeof text !== 'string' || !FIGURE.test(text)) return content;
  return text.split(FIGURE).map((piece, place) => (place % 2 && piece.length <= LONGEST ? draw(piece, place) : piece));
}
