/*
 * Answers requests for card pictures in the sandbox with a drawn SVG of waves.
 */
import { type Answer, Page } from '@/sandbox';
import { CARD_PICTURE } from './picture';

const drawWaves = (colour: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="317" height="200" fill="${colour}" fill-opacity=".45">
    <path d="M0 120Q80 60 160 110T317 80V200H0Z"/><path d="M0 170Q90 110 180 160T317 135V200H0Z"/></svg>`;

export const answers: Answer[] = [
  {
    operation: { method: 'GET', path: CARD_PICTURE },
    forAnyone: true,
    // `getCardImageUrl` asks for -1 for virtual cards, which therefore get a colour of their own.
    give: ({ body }) => new Page(drawWaves(body.codigoModalidade === '-1' ? '#052A30' : '#0E6B78'), 'image/svg+xml'),
  },
];
