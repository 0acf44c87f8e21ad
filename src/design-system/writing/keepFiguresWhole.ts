import type { ReactNode } from 'react';
import { mapFigures } from './figures';

const NO_BREAK_SPACE = '\u00a0';
const WORD_JOINER = '\u2060';

/** No line ends inside a number, a phone, a document, a date or an amount. All texts of both kits go through it. */
export const keepFiguresWhole = (content: ReactNode) =>
  mapFigures(content, (figure) => figure.replace(/ /g, NO_BREAK_SPACE).replace(/[-−/.•*)]/g, `$&${WORD_JOINER}`));
