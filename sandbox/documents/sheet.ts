export const COLOURS = {
  brand: '#0B4A55',
  accent: '#FFB938',
  soft: '#E2F0F0',
  text: '#10282F',
  secondary: '#5A6E74',
  line: '#E3E9E8',
  white: '#FFFFFF',
};

export interface Style {
  size: number;
  colour: string;
  isBold?: boolean;
}

export interface Box {
  width: number;
  height: number;
  colour: string;
  /** Of its corners. */
  radius?: number;
}

/** A shape that can be drawn in both a PDF and an image. `y` is measured from the top, for a text to its baseline. */
export type Shape = { x: number; y: number } & (({ text: string } & Style) | Box);

export interface Typeface {
  widthOf(text: string, style: Style): number;
  /** Replaces characters that the font doesn't have with question marks. */
  writable(text: string): string;
}

export const MARGIN = 32;
export const lineHeight = ({ size }: Style) => size * 1.4;

/** Pages that are filled from top to bottom. */
export class Sheet {
  readonly pages: Shape[][] = [[]];
  y = 0;

  constructor(
    readonly width: number,
    /** Only the footer may be below this. */
    private readonly bottom: number,
    private readonly typeface: Typeface,
  ) {}

  get inner() {
    return this.width - 2 * MARGIN;
  }

  /** Starts a new page if there isn't enough space, and returns whether it did. */
  makeRoom(height: number): boolean {
    if (this.y + height <= this.bottom) return false;
    this.pages.push([]);
    this.y = MARGIN;
    return true;
  }

  widthOf(text: string, style: Style) {
    return this.typeface.widthOf(this.typeface.writable(text), style);
  }

  box(x: number, y: number, width: number, height: number, colour: string, radius = 0) {
    this.pages.at(-1)?.push({ x, y, width, height, colour, radius });
  }

  /** Writes a single line. `y` is its top, and `x` is where it starts or, if it's aligned to the right, where it ends. */
  write(text: string, x: number, y: number, style: Style, align?: 'right', page = this.pages.at(-1)) {
    const left = align ? x - this.widthOf(text, style) : x;
    page?.push({ ...style, text: this.typeface.writable(text), x: left, y: y + style.size });
  }

  /** Breaks the text at spaces. A word is only broken if it's longer than a line. */
  wrap(text: string, style: Style, width: number): string[] {
    const fits = (line: string) => this.widthOf(line, style) <= width;
    return text.split(/\r?\n/).flatMap((paragraph) => {
      const lines = [''];
      const add = (piece: string, gap: string) => {
        const last = lines.pop() as string;
        const joined = last ? last + gap + piece : piece;
        lines.push(...(!last || fits(joined) ? [joined] : [last, piece]));
      };
      for (const word of paragraph.split(' ')) {
        for (const [place, piece] of (fits(word) ? [word] : [...word]).entries()) add(piece, place ? '' : ' ');
      }
      return lines;
    });
  }
}
