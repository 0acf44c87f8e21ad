import type { ReactNode } from 'react';
import { mapFigures } from './figures';

const NO_BREAK_SPACE = '\u00a0';
const WORD_JOINER = '\u2060';

/**
 * Where the character comes in. Not after the dots of an amount: lines don't end there anyway, and screen readers would say 1.234
 * as two numbers, "one" and "two hundred and thirty-four".
 */
const BREAKS = /[-−/•*)]|\.(?=.*[-/])/g;

/** Prevents line breaks inside numbers, phones, documents, dates and amounts. All texts of both kits use this. */
export const keepFiguresWhole = (content: ReactNode) =>
  mapFigures(content, (figure) => figure.replace(/ /g, NO_BREAK_SPACE).replace(BREAKS, `$&${WORD_JOINER}`));
