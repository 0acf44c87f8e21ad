/*
 * Draws a receipt's text as a PDF or a PNG with nothing but Node's own modules. `drawPdf` writes
 * the objects of a one-page document and then a table of their places, while `drawPng` paints
 * letters dot by dot into rows of grey, which `chunk` wraps for the file. Neither wraps lines; the
 * picture is made as wide as the longest one.
 */
import { crc32, deflateSync } from 'node:zlib';

// How the sandbox bank draws receipts. No phone carries this file.

type Draw = (text: string) => Buffer;

/** A page of typewriter text. */
export const drawPdf: Draw = (text) => {
  // The bullet of hidden digits has a place of its own in the file's alphabet.
  const escaped = text.replace(/[\\()]/g, '\\$&').replaceAll('•', '\x95');
  // The operator `'` moves down a line before it writes the string in brackets, so the first line
  // stands at 800 - 14 = 786.
  const lines = escaped.split('\n').map((line) => `(${line}) '`);
  const stream = `BT /F1 10 Tf 14 TL 48 800 Td\n${lines.join('\n')}\nET`;
  // References such as `5 0 R` count from 1 in this order, so moving an entry means renumbering
  // them.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier /Encoding /WinAnsiEncoding >>',
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // This is a byte offset only because latin1 writes one byte for each character, which
    // `/Length` relies on too. The first object starts at 9, right after the header line.
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF`;
  return Buffer.from(file + table + end, 'latin1');
};

// Five columns a letter, the lowest bit on top.
const LETTERS = ` 0000000000 !00005f0000 $242a7f2a12 %2313086462 &3649562050 '0008070300 (001c224100 )0041221c00 *2a1c7f1c2a
+08083e0808 ,0080703000 -0808080808 .0000606000 /2010080402 03e5149453e 100427f4000 27249494946 32141494d33 41814127f10
52745454539 63c4a494931 74121110907 83649494936 9464949291e :0000140000 =1414141414 @3e415d594e A7c1211127c B7f49494936
C3e41414122 D7f4141413e E7f49494941 F7f09090901 G3e41415173 H7f0808087f I00417f4100 J2040413f01 K7f08142241 L7f40404040
M7f021c027f N7f0408107f O3e4141413e P7f09090906 Q3e4151215e R7f09192946 S2649494932 T03017f0103 U3f4040403f V1f2040201f
W3f4038403f X6314081463 Y0304780403 Z6159494d43 _4040404040`;
/**
 * A digit's entry follows a space. Without the lookahead, that space would be taken for the letter
 * and the digit for part of its columns.
 */
const letters = new Map([...LETTERS.matchAll(/(\S| )([\da-f]{10})(?=\s|$)/g)].map(([, letter, columns]) => [letter, columns]));

const DOT = 2;
/**
 * Five columns and one of space, eight rows and three of space: a letter takes 12 by 22 pixels.
 */
const [WIDE, HIGH] = [6 * DOT, 11 * DOT];
const MARGIN = 24;

/** Black capitals on white, without accents: all that the small letters above can write. */
export const drawPng: Draw = (text) => {
  // Capitals must come before measuring, since a letter such as "ß" becomes two.
  const lines = text.normalize('NFD').replace(/\p{M}/gu, '').toUpperCase().split('\n');
  const width = 2 * MARGIN + WIDE * Math.max(...lines.map((line) => line.length));
  const height = 2 * MARGIN + HIGH * lines.length;
  // Each row begins with a byte that says how it is packed: not at all.
  const rows = Buffer.alloc((width + 1) * height, 255);
  for (let y = 0; y < height; y += 1) rows[y * (width + 1)] = 0;

  const isInk = (line: number, place: number, x: number, y: number) => {
    const columns = letters.get(lines[line][place]) ?? letters.get('*');
    return (Number.parseInt(columns?.slice(x * 2, x * 2 + 2) ?? '0', 16) >> y) & 1;
  };
  for (const [line, { length }] of lines.entries()) {
    for (let dot = 0; dot < length * 5 * 8; dot += 1) {
      // Each letter has 40 dots, column by column. Dot 93 is in place 2, column 1, row 5, so on
      // the first line it starts at left 24 + 24 + 2 = 50 and top 24 + 10 = 34.
      const [place, x, y] = [Math.floor(dot / 40), Math.floor((dot % 40) / 8), dot % 8];
      if (!isInk(line, place, x, y)) continue;
      const [left, top] = [MARGIN + place * WIDE + x * DOT, MARGIN + line * HIGH + y * DOT];
      for (let row = top; row < top + DOT; row += 1) {
        const start = row * (width + 1) + 1 + left;
        rows.fill(0, start, start + DOT);
      }
    }
  }
  const size = Buffer.alloc(13);
  size.writeUInt32BE(width, 0);
  size.writeUInt32BE(height, 4);
  size[8] = 8; // one byte of grey a dot
  const signature = Buffer.from('89504e470d0a1a0a', 'hex');
  return Buffer.concat([signature, chunk('IHDR', size), chunk('IDAT', deflateSync(rows)), chunk('IEND')]);
};

function chunk(name: string, data = Buffer.alloc(0)) {
  // The checksum covers the name and the data, but the length counts only the data.
  const content = Buffer.concat([Buffer.from(name), data]);
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(crc32(content));
  return Buffer.concat([length, content, sum]);
}
