import type { ReactNode } from 'react';
import { mapFigures } from './figures';

const whole = { whiteSpace: 'nowrap' } as const;

/** A browser needs no invisible characters for it, so what the customer copies or searches for is the plain text. */
export const keepFiguresWhole = (content: ReactNode) =>
  mapFigures(content, (figure, place) => (
    <span key={place} style={whole}>
      {figure}
    </span>
  ));
