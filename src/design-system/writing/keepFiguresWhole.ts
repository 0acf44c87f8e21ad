import type { ReactNode } from 'react';
import { mapFigures } from './figures';

const NO_BREAK_SPACE = '\u00a0';
const WORD_JOINER = '\u2060';

/** Prevents line breaks inside numbers, phones, documents, dates and amounts. All texts of both kits use this. */
export const keepFiguresWhole = (content: ReactNode) =>
  mapFigures(content, (figure) => figure.replace(/ /g, NO_BREAK_SPACE).replace(/[-−/.•*)]/g, `$&${WORD_JOINER}`));
