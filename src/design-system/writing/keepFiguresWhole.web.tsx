import type { ReactNode } from 'react';
import { mapFigures } from './figures';

const whole = { whiteSpace: 'nowrap' } as const;

/** Browsers can do this with a style instead of invisible characters. So copying and searching find the plain text. */
export const keepFiguresWhole = (content: ReactNode) =>
  mapFigures(content, (figure, place) => (
    <span key={place} style={whole}>
      {figure}
    </span>
  ));
