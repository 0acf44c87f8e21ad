/*
 * Turns a document into pages of positioned shapes, which the PDF and the image are both drawn
 * from. The letterhead comes first, then the blocks from top to bottom, and the footers last,
 * because only then is the number of pages known. The functions share the sheet's `y`, the top of
 * the free space: each block moves it down, and `makeRoom` resets it on a new page. Later shapes
 * cover earlier ones, so backgrounds are added before their texts.
 */
import { barWidths } from './bars';
import type { BankDocument, Block, Column } from './document';
import { COLOURS, lineHeight, MARGIN, Sheet, type Style, type Typeface } from './sheet';

const { brand, accent, soft, text: ink, secondary, line, white } = COLOURS;
const styles = {
  bank: { size: 16, colour: white, isBold: true },
  title: { size: 20, colour: white, isBold: true },
  titleOfAmount: { size: 13, colour: '#CEDBDD' },
  amount: { size: 34, colour: white, isBold: true },
  payee: { size: 15, colour: white, isBold: true },
  heading: { size: 12, colour: brand, isBold: true },
  text: { size: 11, colour: ink },
  label: { size: 11, colour: secondary },
  value: { size: 11, colour: ink, isBold: true },
  column: { size: 9, colour: brand, isBold: true },
  cell: { size: 9, colour: ink },
  footer: { size: 8, colour: secondary },
} satisfies Record<string, Style>;

const FOOTER = 56;
const PADDING = 6;

/** Calculates the position of everything. Without a `height` the result is a single page that is as long as necessary. */
export function layOut(document: BankDocument, typeface: Typeface, width: number, height?: number) {
  const { blocks, issuedAt } = document;
  // Without a height the limit stays infinite, so `makeRoom` never starts a second page.
  const sheet = new Sheet(width, (height ?? Infinity) - FOOTER, typeface);
  letterhead(sheet, document);
  for (const block of blocks) place(sheet, block);
  const full = height ?? Math.ceil(sheet.y + FOOTER);
  footers(sheet, full, issuedAt);
  return { pages: sheet.pages, height: full };
}

const NOTCH = 9;

/** Looks like the top of a receipt in the app. */
function letterhead(sheet: Sheet, { title, amount, payee }: BankDocument) {
  // With an amount, the title shrinks to a caption above it. A payee is only shown together with
  // an amount.
  const texts: [string | undefined, Style][] = amount
    ? [
        [title, styles.titleOfAmount],
        [amount, styles.amount],
        [payee && `para ${payee}`, styles.payee],
      ]
    : [[title, styles.title]];
  const lines = texts.flatMap(([text, style]) =>
    text ? sheet.wrap(text, style, sheet.inner).map((line) => ({ line, style })) : [],
  );
  // The height is needed before any text is written, because the coloured box must lie beneath it.
  // A title of one line gives 92 + 20 × 1.4 = 120, and the blocks then start at 132.
  const end = lines.reduce((y, { style }) => y + lineHeight(style), 92);
  sheet.box(0, 0, sheet.width, end, brand);
  // Boxes of 18 by 18 with a radius of 9 are circles. Centred on the lower corners, they cut a
  // white notch out of each.
  for (const edge of [0, sheet.width]) sheet.box(edge - NOTCH, end - NOTCH, 2 * NOTCH, 2 * NOTCH, white, NOTCH);
  sheet.box(MARGIN, 24, 32, 32, accent, 9);
  sheet.write('K', MARGIN + 9, 27, { size: 21, colour: ink, isBold: true });
  sheet.write('Kovara', MARGIN + 44, 30, styles.bank);
  sheet.y = 72;
  for (const { line, style } of lines) {
    sheet.write(line, MARGIN, sheet.y, style);
    sheet.y += lineHeight(style);
  }
  sheet.y = end + 12;
}

function footers(sheet: Sheet, height: number, issuedAt: Date) {
  const issued = `Kovara S.A. · Emitido em ${issuedAt.toLocaleDateString('pt-BR')} às ${issuedAt.toLocaleTimeString('pt-BR')}`;
  const { pages, width } = sheet;
  for (const [index, page] of pages.entries()) {
    // The page is passed explicitly, because `write` would otherwise use the last one.
    sheet.write(issued, MARGIN, height - 32, styles.footer, undefined, page);
    if (pages.length > 1)
      sheet.write(`Página ${index + 1} de ${pages.length}`, width - MARGIN, height - 32, styles.footer, 'right', page);
  }
}

function place(sheet: Sheet, block: Block) {
  if ('heading' in block) {
    sheet.y += 18;
    // Make sure that the heading isn't the last thing on the page.
    sheet.makeRoom(64);
    paragraph(sheet, block.heading, styles.heading);
    return;
  }
  sheet.y += PADDING;
  if ('text' in block) paragraph(sheet, block.text, styles.text);
  else if ('facts' in block) for (const { label, value } of block.facts) fact(sheet, label, value);
  else if ('bars' in block) bars(sheet, block.bars);
  else table(sheet, block.columns, block.rows);
}

function paragraph(sheet: Sheet, text: string, style: Style) {
  for (const each of sheet.wrap(text, style, sheet.inner)) {
    // Room is made line by line, so a long text can continue on the next page.
    sheet.makeRoom(lineHeight(style));
    sheet.write(each, MARGIN, sheet.y, style);
    sheet.y += lineHeight(style);
  }
}

const BARS_HEIGHT = 56;
/** The size of a pixel in the image. Bars that don't end exactly on a pixel would be blurred. */
const DOT = 1 / 3;

function bars(sheet: Sheet, digits: string) {
  const widths = barWidths(digits);
  // Rounded down to whole dots so that the code still fits. For example, 44 digits take 405 narrow
  // widths: on an inner width of 296 that allows 0.73 each, which becomes 2/3, or two pixels.
  const narrow = DOT * Math.floor(sheet.inner / widths.reduce((sum, width) => sum + width) / DOT);
  sheet.makeRoom(BARS_HEIGHT);
  let x = MARGIN;
  for (const [place, width] of widths.entries()) {
    // Even places are bars. Odd ones are gaps, which only move `x`.
    if (place % 2 === 0) sheet.box(x, sheet.y, width * narrow, BARS_HEIGHT, '#000000');
    x += width * narrow;
  }
  sheet.y += BARS_HEIGHT;
}

function rule(sheet: Sheet) {
  sheet.box(MARGIN, sheet.y, sheet.inner, 0.75, line);
}

/** If the value doesn't fit next to its label, it goes below it. */
function fact(sheet: Sheet, label: string, value: string) {
  const isBeside = sheet.widthOf(label, styles.label) + 16 + sheet.widthOf(value, styles.value) <= sheet.inner;
  // Reserving everything at once keeps a label and the start of its value on the same page. It
  // also keeps `top` valid, since writing the label can't start a new page when the value is
  // beside it.
  sheet.makeRoom(2 * PADDING + lineHeight(styles.value) * (isBeside ? 1 : 2));
  sheet.y += PADDING;
  const top = sheet.y;
  paragraph(sheet, label, styles.label);
  if (isBeside) sheet.write(value, sheet.width - MARGIN, top, styles.value, 'right');
  else paragraph(sheet, value, styles.value);
  sheet.y += PADDING;
  rule(sheet);
}

function table(sheet: Sheet, columns: Column[], rows: string[][]) {
  // With shares of 3 and 1 on an inner width of 531, the unit is 132.75 and the columns are 398.25
  // and 132.75 wide.
  const unit = sheet.inner / columns.reduce((sum, { share = 1 }) => sum + share, 0);
  const widths = columns.map(({ share = 1 }) => share * unit);

  function measure(texts: string[], style: Style) {
    // A missing cell counts as empty text, which still takes one line. The tallest cell decides
    // the height of the row.
    const cells = widths.map((width, index) => sheet.wrap(texts[index] ?? '', style, width - 2 * PADDING));
    return { cells, style, height: 2 * PADDING + lineHeight(style) * Math.max(...cells.map(({ length }) => length)) };
  }

  // Doesn't check the space itself, so `makeRoom` has to come first.
  function draw({ cells, style, height }: ReturnType<typeof measure>) {
    let left = MARGIN;
    for (const [index, { align }] of columns.entries()) {
      const x = align ? left + widths[index] - PADDING : left + PADDING;
      for (const [number, text] of cells[index].entries())
        sheet.write(text, x, sheet.y + PADDING + number * lineHeight(style), style, align);
      left += widths[index];
    }
    sheet.y += height;
    rule(sheet);
  }

  const titles = measure(
    columns.map(({ title }) => title),
    styles.column,
  );
  const drawTitles = () => {
    sheet.box(MARGIN, sheet.y, sheet.inner, titles.height, soft);
    draw(titles);
  };

  // Twice the height of the titles, so that they don't stand alone at the bottom of a page.
  sheet.makeRoom(2 * titles.height);
  drawTitles();
  for (const texts of rows) {
    const row = measure(texts, styles.cell);
    // A row moves to the next page as a whole, below repeated titles.
    if (sheet.makeRoom(row.height)) drawTitles();
    draw(row);
  }
}
