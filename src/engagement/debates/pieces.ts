const LONGEST = 254;

const isSecondHalf = (character = '') => /[\udc00-\udfff]/.test(character);

/** The gateway takes only short texts. A long one is cut between words, where that costs no further piece. */
export function piecesOf(text: string): string[] {
  if (text.length <= LONGEST) return text.trim() ? [text.trim()] : [];
  const earliest = text.length - (Math.ceil(text.length / LONGEST) - 1) * LONGEST;
  const blank = text.lastIndexOf(' ', LONGEST);
  const cut = blank >= earliest ? blank : LONGEST - Number(isSecondHalf(text[LONGEST])); // never through an emoji
  return [...piecesOf(text.slice(0, cut)), ...piecesOf(text.slice(cut))];
}
