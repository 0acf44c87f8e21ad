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

/** What the painters of a PDF and of a picture both can draw. `y` counts from the top; of a text it is the baseline. */
export type Shape = { x: number; y: number } & (({ text: string } & Style) | { width: number; height: number; colour: string });

export interface Typeface {
  widthOf(text: string, style: Style): number;
  /** With a question mark for each letter that it lacks. */
  writable(text: string): string;
}

export const MARGIN = 32;
export const lineHeight = ({ size }: Style) => size * 1.4;

/** Pages that are filled from the top down. */
export class Sheet {
  readonly pages: Shape[][] = [[]];
  y = 0;

  constructor(
    readonly width: number,
    /** Nothing but the footer goes below it. */
    private readonly bottom: number,
    private readonly typeface: Typeface,
  ) {}

  get inner() {
    return this.width - 2 * MARGIN;
  }

  /** Begins a new page if this much doesn't fit, and tells whether it did. */
  makeRoom(height: number): boolean {
    if (this.y + height <= this.bottom) return false;
    this.pages.push([]);
    this.y = MARGIN;
    return true;
  }

  widthOf(text: string, style: Style) {
    return this.typeface.widthOf(this.typeface.writable(text), style);
  }

  box(x: number, y: number, width: number, height: number, colour: string, page = this.pages.at(-1)) {
    page?.push({ x, y, width, height, colour });
  }

  /** One line whose top is at `y`. Aligned at the right, it ends at `x`. */
  write(text: string, x: number, y: number, style: Style, align?: 'right', page = this.pages.at(-1)) {
    const left = align ? x - this.widthOf(text, style) : x;
    page?.push({ ...style, text: this.typeface.writable(text), x: left, y: y + style.size });
  }

  /** Breaks at blanks, and inside a word only where it is wider than a line. */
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
