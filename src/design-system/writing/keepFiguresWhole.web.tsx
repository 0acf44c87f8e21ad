import type { ReactNode } from 'react';
import { inLanguage } from '../translations/language';
import { mapFigures } from './figures';

const whole = { whiteSpace: 'nowrap' } as const;
const notCopied = { userSelect: 'none' } as const;

/** The hidden part of "R$ ***", and the place after the hyphen of "45678-9". */
const MISREAD = /([*•]{2,})|(?<=[\d*•]-)/;

/** Browsers can do this with a style instead of invisible characters. So copying and searching find the plain text. */
export const keepFiguresWhole = (content: ReactNode) =>
  mapFigures(content, (figure, place) => (
    <span key={place} style={whole}>
      {figure.split(MISREAD).map((piece, at) => (at % 2 ? readable(piece, at) : piece))}
    </span>
  ));

/** Without these words, screen readers say "asterisk, asterisk, asterisk" and "minus nine". */
const readable = (hidden: string | undefined, key: number) =>
  hidden ? (
    <span key={key} role="img" aria-label={inLanguage('oculto', 'hidden')}>
      {hidden}
    </span>
  ) : (
    <span key={key} style={notCopied}>
      {'\u200b'}
    </span>
  );
