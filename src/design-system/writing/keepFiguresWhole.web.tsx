import type { ReactNode } from 'react';
import { mapFigures } from './figures';

const whole = { whiteSpace: 'nowrap' } as const;
const notCopied = { userSelect: 'none' } as const;

/** Browsers can do this with a style instead of invisible characters. So copying and searching find the plain text. */
export const keepFiguresWhole = (content: ReactNode) =>
  mapFigures(content, (figure, place) => (
    <span key={place} style={whole}>
      {figure.split(/(?<=[\d*•]-)/).flatMap((piece, at) => (at > 0 ? [gap(at), piece] : piece))}
    </span>
  ));

/** Comes after the hyphen of "45678-9", because screen readers would say "minus nine". */
const gap = (key: number) => (
  <span key={key} style={notCopied}>
    {'\u200b'}
  </span>
);
