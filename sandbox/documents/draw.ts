import { createRequire } from 'node:module';
import type { PDFFont } from 'pdf-lib';
import type { BankDocument } from './document';
import { layOut } from './layout';
import { COLOURS, type Style, type Typeface } from './sheet';

// All of these functions return a file in Base64. The libraries are only loaded when the first file is drawn, because most tests
// don't need them.

const A4: [width: number, height: number] = [595, 842];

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
    .replace(/./gu, (letter) => (isKnown(letter.codePointAt(0) as number) ? letter : '?'));

const PICTURE_WIDTH = 360;
const SHARPNESS = 3;

async function loadCanvas() {
  const { createCanvas, GlobalFonts } = await import('@napi-rs/canvas');
  // A server may have no fonts installed, so use those in the package of the PDF reader.
  for (const weight of ['Regular', 'Bold']) {
    const file = createRequire(import.meta.url).resolve(`pdfjs-dist/standard_fonts/LiberationSans-${weight}.ttf`);
    if (!GlobalFonts.has(`Kov${weight}`)) GlobalFonts.registerFromPath(file, `Kov${weight}`);
  }
  return createCanvas;
}

/** A logo: the company's initial in a coloured square. */
export async function drawLogo(letter: string, colour: string): Promise<string> {
  const side = 96;
  const canvas = (await loadCanvas())(side, side);
  const pen = canvas.getContext('2d');
  pen.fillStyle = colour;
  pen.roundRect(0, 0, side, side, side / 4);
  pen.fill();
  Object.assign(pen, { fillStyle: COLOURS.white, font: '56px KovBold', textAlign: 'center' }).fillText(letter, side / 2, 68);
  return canvas.toBuffer('image/png').toString('base64');
}

/** An image as narrow as a phone, to be sent in a chat. */
export async function drawPng(document: BankDocument): Promise<string> {
  const createCanvas = await loadCanvas();
  const fontOf = ({ size, isBold }: Style) => `${size}px ${isBold ? 'KovBold' : 'KovRegular'}`;
  const ruler = createCanvas(1, 1).getContext('2d');
  const typeface: Typeface = {
    widthOf: (text, style) => Object.assign(ruler, { font: fontOf(style) }).measureText(text).width,
    writable: keeping((letter) => letter < 0x2100),
  };

  const { pages, height } = layOut(document, typeface, PICTURE_WIDTH);
  const canvas = createCanvas(PICTURE_WIDTH * SHARPNESS, height * SHARPNESS);
  const pen = canvas.getContext('2d');
  pen.scale(SHARPNESS, SHARPNESS);
  for (const shape of [{ x: 0, y: 0, width: PICTURE_WIDTH, height, colour: COLOURS.white }, ...pages[0]]) {
    pen.fillStyle = shape.colour;
    if ('text' in shape) Object.assign(pen, { font: fontOf(shape) }).fillText(shape.text, shape.x, shape.y);
    else pen.fillRect(shape.x, shape.y, shape.width, shape.height);
  }
  return canvas.toBuffer('image/png').toString('base64');
}

const DOT = 8;

/** A PNG with a QR code that any reader recognises. */
export async function drawQrCode(text: string): Promise<string> {
  const [{ encode }, { createCanvas }] = await Promise.all([import('uqr'), import('@napi-rs/canvas')]);
  const { data, size } = encode(text, { ecc: 'M', border: 4 });
  const canvas = createCanvas(size * DOT, size * DOT);
  const pen = canvas.getContext('2d');
  for (const [y, row] of data.entries()) {
    for (const [x, isDark] of row.entries()) {
      pen.fillStyle = isDark ? '#000000' : COLOURS.white;
      pen.fillRect(x * DOT, y * DOT, DOT, DOT);
    }
  }
  return canvas.toBuffer('image/png').toString('base64');
}
