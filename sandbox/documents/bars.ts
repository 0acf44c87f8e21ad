// Interleaved 2 of 5: of each pair of digits the first is in five bars and the second in the five gaps between them.

/** Which two of a digit's five are wide. */
const DIGITS = ['00110', '10001', '01001', '11000', '00101', '10100', '01100', '00011', '10010', '01010'];
const WIDE = 3;

/** The widths of bar, gap, bar …, counted in narrow ones. */
export function barWidths(digits: string): number[] {
  const pairs = (digits.match(/\d\d/g) ?? []).map(([bars, gaps]) =>
    [...DIGITS[Number(bars)]].map((bar, place) => bar + DIGITS[Number(gaps)][place]).join(''),
  );
  return [...`0000${pairs.join('')}100`].map((isWide) => (isWide === '1' ? WIDE : 1));
}
