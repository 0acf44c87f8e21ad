import { createRequire } from 'node:module';
import type { PDFFont } from 'pdf-lib';
import type { BankDocument } from './document';
import { layOut } from './layout';
import { type Box, COLOURS, type Style, type Typeface } from './sheet';

// All of these functions return a file in Base64. The libraries are only loaded when the first file is drawn, because most tests
// don't need them.

const A4: [width: number, height: number] = [595, 842];

/** As a path, because a PDF's own rectangles have no round corners. */
const outline = ({ width, height }: Box, r: number) =>
  `M${r} 0H${width - r}a${r} ${r} 0 0 1 ${r} ${r}V${height - r}a${r} ${r} 0 0 1 ${-r} ${r}H${r}a${r} ${r} 0 0 1 ${-r} ${-r}V${r}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

export async function drawPdf(document: BankDocument): Promise<string> {
  const { PDFDocument, StandardFonts, rgb } = await import('pdf-lib');
  const pdf = await PDFDocument.create();
  pdf.setTitle(document.title);
  pdf.setLanguage('pt-BR');
  const [regular, bold] = [StandardFonts.Helvetica, StandardFonts.HelveticaBold].map((name) => pdf.embedStandardFont(name));
  const fontOf = ({ isBold }: Style): PDFFont => (isBold ? bold : regular);
  const letters = new Set(regular.getCharacterSet());
  const typeface = {
    // Add up the letters, because for whole words the library calculates a smaller width than it draws.
    widthOf: (text: string, style: Style) =>
      [...text].reduce((sum, letter) => sum + fontOf(style).widthOfTextAtSize(letter, style.size), 0),
    writable: keeping((letter) => letters.has(letter)),
  };
  const colourOf = (hex: string) => {
    const [red, green, blue] = Buffer.from(hex.slice(1), 'hex');
    return rgb(red / 255, green / 255, blue / 255);
  };

  const { pages, height } = layOut(document, typeface, ...A4);
  for (const shapes of pages) {
    const page = pdf.addPage(A4);
    for (const shape of shapes) {
      const at = { x: shape.x, y: height - shape.y, color: colourOf(shape.colour) };
      if ('text' in shape) page.drawText(shape.text, { ...at, size: shape.size, font: fontOf(shape) });
      else if (shape.radius) page.drawSvgPath(outline(shape, shape.radius), at);
      else page.drawRectangle({ ...at, y: at.y - shape.height, width: shape.width, height: shape.height });
    }
  }
  // By default the library pauses with a timer, which would never end in a test with fake timers.
  return Buffer.from(await pdf.save({ objectsPerTick: Infinity })).toString('base64');
}

const keeping = (isKnown: (letter: number) => boolean) => (text: string) =>
  text
    .normalize('NFC')
    .replace(/\s/g, ' ')
    .replaceAll('\u2060', '')
    .replaceAll('−', '-') // which the fonts of a PDF don't have
    .replace(/./gu, (letter) => (isKnown(letter.codePointAt(0) as number) ? letter : '?'));

const PICTURE_WIDTH = 360;
const SHARPNESS = 3;

const FONTS = ['latin', 'latin-ext'];

const fontOf = ({ size, isBold }: Omit<Style, 'colour'>) => ({
  font: `${size}px ${FONTS.join()}`,
  fontVariationSettings: `'wght' ${isBold ? 700 : 400}`,
});

async function loadCanvas() {
  const { createCanvas, GlobalFonts } = await import('@napi-rs/canvas');
  // A server may have no fonts installed, so use that of the app.
  for (const letters of FONTS) {
    const file = createRequire(import.meta.url).resolve(
      `@fontsource-variable/figtree/files/figtree-${letters}-wght-normal.woff2`,
    );
    if (!GlobalFonts.has(letters)) GlobalFonts.registerFromPath(file, letters);
  }
  GlobalFonts.setAlias('latin', 'Figtree'); // as drawings call it
  return createCanvas;
}

/** Turns an SVG drawing into a PNG. */
export async function drawSvg(svg: string): Promise<string> {
  const createCanvas = await loadCanvas();
  const { loadImage } = await import('@napi-rs/canvas');
  const drawing = await loadImage(Buffer.from(svg));
  drawing.width *= SHARPNESS;
  drawing.height *= SHARPNESS;
  const canvas = createCanvas(drawing.width, drawing.height);
  canvas.getContext('2d').drawImage(drawing, 0, 0);
  return canvas.toBuffer('image/png').toString('base64');
}

/** A logo: the company's initial in a coloured square. Its outline makes the letter bold, which the font doesn't do in drawings. */
export const drawLogo = (letter: string, colour: string) =>
  drawSvg(`<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32">
    <rect width="32" height="32" rx="8" fill="${colour}"/>
    <text x="16" y="22.7" font-family="latin" font-size="18.7" text-anchor="middle" fill="#fff" stroke="#fff">${letter}</text>
  </svg>`);

/** An image as narrow as a phone, to be sent in a chat. */
export async function drawPng(document: BankDocument): Promise<string> {
  const createCanvas = await loadCanvas();
  const ruler = createCanvas(1, 1).getContext('2d');
  const typeface: Typeface = {
    widthOf: (text, style) => Object.assign(ruler, fontOf(style)).measureText(text).width,
    writable: keeping((letter) => letter < 0x2100),
  };

  const { pages, height } = layOut(document, typeface, PICTURE_WIDTH);
  const canvas = createCanvas(PICTURE_WIDTH * SHARPNESS, height * SHARPNESS);
  const pen = canvas.getContext('2d');
  pen.scale(SHARPNESS, SHARPNESS);
  for (const shape of [{ x: 0, y: 0, width: PICTURE_WIDTH, height, colour: COLOURS.white }, ...pages[0]]) {
    pen.fillStyle = shape.colour;
    if ('text' in shape) Object.assign(pen, fontOf(shape)).fillText(shape.text, shape.x, shape.y);
    else {
      pen.beginPath();
      pen.roundRect(shape.x, shape.y, shape.width, shape.height, shape.radius);
      pen.fill();
    }
  }
  return canvas.toBuffer('image/png').toString('base64');
}

/** A PNG with a QR code that any reader recognises. */
export async function drawQrCode(text: string): Promise<string> {
  const { renderSVG } = await import('uqr');
  return drawSvg(renderSVG(text, { ecc: 'M', border: 4, pixelSize: 3 }));
}
