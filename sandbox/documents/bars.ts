// A bar code in the format Interleaved 2 of 5: the first digit of each pair is encoded in five bars, the second in the five gaps
// between them.

/** For each digit, the two of its five bars or gaps that are wide. */
const DIGITS = ['00110', '10001', '01001', '11000', '00101', '10100', '01100', '00011', '10010', '01010'];
const WIDE = 3;

/** The widths of the bars and gaps, in multiples of a narrow one. */
export function barWidths(digits: string): number[] {
  const pairs = (digits.match(/\d\d/g) ?? []).map(([bars, gaps]) =>
    [...DIGITS[Number(bars)]].map((bar, place) => bar + DIGITS[Number(gaps)][place]).join(''),
  );
  return [...`0000${pairs.join('')}100`].map((isWide) => (isWide === '1' ? WIDE : 1));
}
