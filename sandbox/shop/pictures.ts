import type { Answer } from '../bank/requests/answer';
import { Page } from '../bank/requests/letters';
import { refuse } from '../bank/requests/refuse';
import { drawWithTexts } from '../documents/banner';
import { giftCards, type Highlight, highlights, shops } from './catalogue';
import { type Drawing, drawings } from './drawings';

const OPERATOR_COLOURS = ['#3F6FB5', '#C8553D', '#2E8B63', '#7A62B8'];

/** The background is a light shade of the product's colour. */
function drawProduct(name: string) {
  const [drawing, colour] = name.split('-');
  const draw = drawings[drawing as Drawing];
  if (!draw || !/^[\dA-F]{6}$/.test(colour)) return undefined;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 122"><rect width="160" height="122" fill="#fff"/>
    <rect width="160" height="122" fill="#${colour}" opacity="0.14"/><g transform="translate(33 14) scale(0.94)">${draw(`#${colour}`)}</g></svg>`;
}

/** Writes a name on a coloured background, one word per line. */
function drawName({ name, colour }: { name: string; colour: string }) {
  const words = name.replace('&', '&amp;').split(/ (?=\S{3})/);
  const top = 66 - (words.length - 1) * 11;
  const texts = words.map((word, row) => `<text x="80" y="${top + row * 22}">${word}</text>`).join('');
  return drawWithTexts(
    160,
    122,
    `<rect width="160" height="122" fill="${colour}"/><circle cx="142" cy="16" r="44" fill="#fff" opacity="0.12"/>
    <circle cx="14" cy="116" r="34" fill="#fff" opacity="0.12"/>
    <g fill="#fff" font-size="19" font-weight="700" text-anchor="middle">${texts}</g>`,
  );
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
    const operator = name.replace(/-card$/, '').replace(/(^| )\S/g, (letter) => letter.toUpperCase());
    return drawName({ name: operator, colour: OPERATOR_COLOURS[operator.length % OPERATOR_COLOURS.length] });
  }
  const highlight = highlights.find(({ id }) => id === name);
  if (highlight) return drawHighlight(highlight);
  const brand = [...shops, ...giftCards].find(({ id }) => id === name);
  return brand && drawName(brand);
}

/** Creates the images that the catalogue refers to. */
export const pictures: Answer = {
  operation: { method: 'GET', path: '/estatico/local/{folder}/imagens/{name}' },
  forAnyone: true,
  give({ body: { folder, name } }) {
    const picture = draw(folder, name.replace(/\.png$/, ''));
    if (!picture) throw refuse(404, 'Não há esta imagem.');
    return new Page(picture, 'image/svg+xml');
  },
};
