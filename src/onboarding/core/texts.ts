import { capitalizeFirst } from '@/core/text';

/** Converts "JOANA  DA SILVA" to "Joana da Silva". */
export const capitalizeName = (text: string) =>
  text
    .split(' ')
    .map((word) => word.trim())
    .filter(Boolean)
    .map((word) => (word.length <= 2 ? word.toLowerCase() : capitalizeFirst(word)))
    .join(' ');

/** If only the first name is shown, it begins with a capital letter, even if it is short. */
export function getFirstWord(name = '') {
  const [first] = capitalizeName(name).split(' ');
  return first && capitalizeFirst(first);
}

/** Splits a text at its asterisks: "uma *conta* sua" gives three pieces, and the second one is bold. */
export function boldPieces(text: string) {
  const pieces = text.split(/\*([^*]+)\*/).map((piece, place) => ({ text: piece, isBold: place % 2 === 1 }));
  const isInside = (place: number) => place > 0 && place < pieces.length - 1;
  return pieces.filter((piece, place) => piece.text || isInside(place)).map((piece, place) => ({ key: place + 1, ...piece }));
}
