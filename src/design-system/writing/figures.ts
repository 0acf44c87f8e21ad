import type { ReactNode } from 'react';
import { markGaps } from '@/core/text';

const DIGITS = '[\\d•*]';
const FIGURE = new RegExp(
  `(${[
    `(?:[-+−] ?)?(?:R\\$|US\\$|[€£]|\\b[A-Z]{3}(?= \\d[\\d.]*,\\d\\d)) ?-?${DIGITS}(?:[\\d•*.,]*${DIGITS})?`, // amounts with their currency
    `(?:\\+\\d{1,3} )?\\(${DIGITS}{2,3}\\) ?${DIGITS}{3,5}[- ]?${DIGITS}{4}`, // phone numbers, including those of the USA
    '[\\da-f-]{36}', // random Pix keys: too long for one line, so they may break at a hyphen but not elsewhere
    '0[38]00 \\d{3} \\d{4}',
    '\\b\\d{1,2} de [a-z]{3}\\. de \\d{4}', // dates with the month as a word
    '\\b[A-Z][a-z]{2} \\d{1,2}, \\d{4}',
    `(?:Agência |Conta )?${DIGITS}+(?:[./-][\\d•*X]+)+(?: [·•](?= ))?`, // documents, accounts and dates, including a separating dot after them
  ].join('|')})`,
);

/** Longer ones, such as a bar code, wouldn't fit on one line of a small phone. */
const LONGEST = 22;

const isWritten = (part: unknown) => typeof part === 'string' || typeof part === 'number';

/** Marks missing values, finds numbers, phones, documents, dates and amounts in a text, and replaces each by the result of `draw`. */
export function mapFigures(content: ReactNode, draw: (figure: string, place: number) => ReactNode): ReactNode {
  const joined = Array.isArray(content) && content.every(isWritten) ? content.join('') : content;
  if (typeof joined !== 'string') return content;
  const text = markGaps(joined);
  if (!FIGURE.test(text)) return text === joined ? content : text;
  return text.split(FIGURE).map((piece, place) => (place % 2 && piece.length <= LONGEST ? draw(piece, place) : piece));
}
