/*
 * Answers image requests of the local shop with SVG that is put together on demand, so no image
 * files have to be kept. Folder and name select the picture: a product in its colour, a phone for
 * an operator, a highlight, or the motif of a shop or gift card. `draw` returns undefined for a
 * name that it can't resolve, and `give` turns that into a 404.
 */
import type { Answer } from '../bank/requests/answer';
import { Page } from '../bank/requests/letters';
import { refuse } from '../bank/requests/refuse';
import { drawWithTexts } from '../documents/banner';
import { giftCards, type Highlight, highlights, shops } from './catalogue';
import { type Drawing, drawings } from './drawings';
import { motifs, phone } from './motifs';

/**
 * Chosen by the length of the operator's name: five letters give 5 % 4 = 1, the second colour.
 * Names of equal length share one.
 */
const OPERATOR_COLOURS = ['#3F6FB5', '#C8553D', '#2E8B63', '#7A62B8'];

/** The background is a light shade of the product's colour. */
function drawProduct(name: string) {
  // `mug-2E8B63` becomes `mug` and `2E8B63`.
  const [drawing, colour] = name.split('-');
  const draw = drawings[drawing as Drawing];
  // The colour is pasted into the markup, so only six digits in capitals pass. A name without a
  // hyphen has no colour and fails here too.
  if (!draw || !/^[\dA-F]{6}$/.test(colour)) return undefined;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 122"><rect width="160" height="122" fill="#fff"/>
    <rect width="160" height="122" fill="#${colour}" opacity="0.14"/><g transform="translate(33 14) scale(0.94)">${draw(`#${colour}`)}</g></svg>`;
}

/** The app writes the name below it, and a tag on its left side. */
function drawMotif(motif: typeof phone, colour: string, tag?: string) {
  const shapes = motif.map(
    ([element, attributes]) =>
      `<${element} ${Object.entries(attributes)
        .map(([name, value]) => `${name}="${value}"`)
        .join(' ')}/>`,
  );
  // A Lucide icon is 24 units wide, so 30 at this scale: 65 + 30 + 65 = 160 centres it. With a tag
  // it moves right to 108.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 122"><rect width="160" height="122" fill="${colour}"/>
    <circle cx="12" cy="84" r="30" fill="#fff" opacity="0.12"/><circle cx="142" cy="42" r="32" fill="#fff" opacity="0.12"/>
    <g transform="translate(${tag ? 108 : 65} 46) scale(1.25)" fill="none" stroke="#fff" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round">
    ${shapes.join('')}</g></svg>`;
}

const drawHighlight = ({ title, text, drawing, ground, colour }: Highlight) =>
  drawWithTexts(
    354,
    200,
    `<rect width="354" height="200" fill="${ground}"/><circle cx="290" cy="118" r="92" fill="${colour}" opacity="0.2"/>
    <g transform="translate(218 48) scale(1.2)">${drawings[drawing](colour)}</g>
    <text x="24" y="52" font-size="24" font-weight="700">${title}</text><text x="24" y="78" font-size="15">${text}</text>`,
  );

function draw(folder: string, name: string): string | undefined {
  if (folder === 'produtos') return drawProduct(name);
  if (folder === 'recargas') {
    // With or without `-card`, an operator keeps its colour.
    const operator = name.replace(/-card$/, '');
    return drawMotif(phone, OPERATOR_COLOURS[operator.length % OPERATOR_COLOURS.length]);
  }
  // Reached for the remaining folders. A highlight wins over a brand with the same id.
  const highlight = highlights.find(({ id }) => id === name);
  if (highlight) return drawHighlight(highlight);
  const brand = [...shops, ...giftCards].find(({ id }) => id === name);
  return brand && drawMotif(motifs[brand.id], brand.colour, 'tag' in brand ? brand.tag : undefined);
}

/** Creates the images that the catalogue refers to. */
export const pictures: Answer = {
  operation: { method: 'GET', path: '/estatico/local/{folder}/imagens/{name}' },
  forAnyone: true,
  give({ body: { folder, name } }) {
    // The path may end in `.png`, but the content type below tells the browser that it is SVG.
    const picture = draw(folder, name.replace(/\.png$/, ''));
    if (!picture) throw refuse(404, 'Não há esta imagem.');
    return new Page(picture, 'image/svg+xml');
  },
};
