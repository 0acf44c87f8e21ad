// Breaks texts into lines as phones do.
import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';

const fileOf = (name) =>
  createRequire(import.meta.url).resolve(`@fontsource-variable/${name}/files/${name}-latin-wght-normal.woff2`);

/**
 * All numbers are relative to the size of a text. `line` is the height of a line, unless the app decides it. Apple's typeface isn't
 * free, so iPhones get a similar one, with less space between its letters.
 */
export const TYPEFACES = {
  android: { file: fileOf('roboto'), above: 0.928, below: 0.244, line: 1.327, digit: 0.57, spacing: 0 },
  ios: { file: fileOf('inter'), above: 0.952, below: 0.241, line: 1.193, digit: 0.648, spacing: -0.022 },
};

/** Lines may end after a space, and after a hyphen or a slash between letters. */
const WORD_ENDS = /(?<=[ \t])(?=[^ \t\n])|(?<=\n)|(?<=\p{L}[-–—/])(?=\p{L})/u;
/** Places are rounded to pixels, so a text may get a little less than it needs. */
const ROUNDING = 0.4;

const pen = createCanvas(1, 1).getContext('2d');

/** Returns what lays out the paragraphs of a phone. */
export function createTexts({ platform, fontScale }) {
  const typeface = TYPEFACES[platform];
  if (!GlobalFonts.has(platform)) GlobalFonts.registerFromPath(typeface.file, platform);
  const widths = new Map();
  const known = new WeakMap();

  const scaleOf = ({ allowFontScaling, maxFontSizeMultiplier: most }) =>
    allowFontScaling === false ? 1 : Math.min(fontScale, most >= 1 ? most : fontScale);
  const sizeOf = (style) => (style.fontSize ?? 14) * scaleOf(style);
  const heightOf = ({ style, size }) => (style.lineHeight ? style.lineHeight * scaleOf(style) : typeface.line * size);

  /** The width for size 1. All digits are equally wide, and \u2060 only keeps a line together. */
  function relativeWidth(text, weight) {
    const key = `${weight} ${text}`;
    if (!widths.has(key)) {
      Object.assign(pen, { font: `100px ${platform}`, fontVariationSettings: `'wght' ${weight}` });
      const letters = text.replace(/[\d\u2060]/g, '');
      const digits = text.replace(/\D/g, '').length;
      const spacing = typeface.spacing * (letters.length + digits);
      widths.set(key, pen.measureText(letters).width / 100 + typeface.digit * digits + spacing);
    }
    return widths.get(key);
  }
  const widthOf = (pieces) =>
    pieces.reduce((sum, { text, style, size }) => {
      const weight = { normal: 400, bold: 700 }[style.fontWeight] ?? style.fontWeight ?? 400;
      return sum + relativeWidth(text, weight) * size + text.length * (style.letterSpacing ?? 0);
    }, 0);

  /** The texts of a paragraph with their styles. A text may contain others, for example a bold word. */
  function piecesOf({ viewName, props, children }, outer = {}) {
    if (viewName === 'RCTRawText') return [{ text: props.text, style: outer, size: sizeOf(outer) }];
    const own = Object.entries(props).filter(([, value]) => value != null);
    return children.flatMap((child) => piecesOf(child, { ...outer, ...Object.fromEntries(own) }));
  }

  /** What is between two places of a paragraph. */
  function cut(pieces, from, to) {
    let at = 0;
    return pieces.flatMap((piece) => {
      const text = piece.text.slice(Math.max(0, from - at), Math.max(0, to - at));
      at += piece.text.length;
      return text ? [{ ...piece, text }] : [];
    });
  }

  /** Returns where lines begin, and the words that are too long for one. */
  function breakLines(pieces, width) {
    const starts = [0];
    const broken = [];
    let [at, used] = [0, 0];
    const startLine = () => {
      starts.push(at);
      used = 0;
    };
    const needs = (from, to) => widthOf(cut(pieces, from, to));
    for (const word of textOf(pieces).split(WORD_ENDS)) {
      const [end, next] = [at + word.trimEnd().length, at + word.length];
      if (used > 0 && used + needs(at, end) > width + ROUNDING) startLine();
      if (needs(at, end) > width + ROUNDING) broken.push(word.trimEnd());
      while (end - at > 1 && needs(at, end) > width + ROUNDING) {
        const start = at;
        do at += 1;
        while (needs(start, at + 1) <= width);
        startLine();
      }
      used += needs(at, next);
      at = next;
      if (word.endsWith('\n')) startLine();
    }
    return { starts, broken };
  }

  /** Replaces the end of a line that is too long. */
  function shorten(line, width) {
    const dots = { ...line.at(-1), text: '…' };
    let length = textOf(line).length;
    while (length > 0 && widthOf([...cut(line, 0, length), dots]) > width) length -= 1;
    return [...cut(line, 0, length), dots];
  }

  /** Adds what is needed to draw a line. */
  function measureLine(pieces) {
    const height = Math.max(...pieces.map(heightOf));
    const size = Math.max(...pieces.map((piece) => piece.size));
    const baseline = (height + (typeface.above - typeface.below) * size) / 2;
    return { pieces: pieces.map((piece) => ({ ...piece, width: widthOf([piece]) })), height, baseline };
  }

  function breakParagraph(paragraph, width) {
    const pieces = piecesOf(paragraph);
    const text = textOf(pieces);
    const { starts, broken } = breakLines(pieces, width);
    const most = paragraph.props.numberOfLines || starts.length;
    const isShortened = most < starts.length;
    const shown = starts.slice(0, most).map((start, at) => {
      const end = start + text.slice(start, starts[at + 1]).trimEnd().length;
      return cut(pieces, start, end);
    });
    if (isShortened) shown[most - 1] = shorten(cut(pieces, starts[most - 1], text.length), width);
    // Even an empty line has a height.
    const empty = { text: '', style: paragraph.props, size: sizeOf(paragraph.props) };
    const lines = shown.map((line) => measureLine([empty, ...line]));
    return {
      lines,
      // Texts take the whole width as soon as they need a second line.
      width: starts.length > text.split('\n').length ? width : Math.max(...shown.map(widthOf)),
      height: lines.reduce((sum, { height }) => sum + height, 0),
      broken,
      isShortened,
    };
  }

  return {
    /** Returns the lines of a paragraph, and its size. */
    layOut(paragraph, width) {
      if (!known.has(paragraph)) known.set(paragraph, new Map());
      const layouts = known.get(paragraph);
      if (!layouts.has(width)) layouts.set(width, breakParagraph(paragraph, width));
      return layouts.get(width);
    },
  };
}

const textOf = (pieces) => pieces.map(({ text }) => text).join('');
