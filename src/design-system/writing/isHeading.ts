/** In characters. On a small phone, that's four lines. */
const LONGEST = 80;

/** Some headings come from the bank, which may send several sentences. They are read more easily as a text. */
export const isHeading = (text: string) => text.length <= LONGEST;
