const LONGEST = 254;

const isSecondHalf = (character = '') => /[\udc00-\udfff]/.test(character);

/** The gateway only accepts short texts. A long one is split between words, unless that would take an extra piece. */
export function piecesOf(text: string): string[] {
  if (text.length <= LONGEST) return text.trim() ? [text.trim()] : [];
  const earliest = text.length - (Math.ceil(text.length / LONGEST) - 1) * LONGEST;
  const blank = text.lastIndexOf(' ', LONGEST);
  const cut = blank >= earliest ? blank : LONGEST - Number(isSecondHalf(text[LONGEST])); // never in the middle of an emoji
  return [...piecesOf(text.slice(0, cut)), ...piecesOf(text.slice(cut))];
}
