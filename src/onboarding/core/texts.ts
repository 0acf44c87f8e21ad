import { capitalizeFirst } from '@/core/text';

/** "JOANA  DA SILVA" is "Joana da Silva". */
export const capitalizeName = (text: string) =>
  text
    .split(' ')
    .map((word) => word.trim())
    .filter(Boolean)
    .map((word) => (word.length <= 2 ? word.toLowerCase() : capitalizeFirst(word)))
    .join(' ');

/** Where a name stands alone, also a short one begins with a capital. */
export function getFirstWord(name = '') {
  const [first] = capitalizeName(name).split(' ');
  return first && capitalizeFirst(first);
}

/** Cuts a text at its stars: "uma *conta* sua" has three pieces, the second in bold. */
export function boldPieces(text: string) {
  const pieces = text.split(/\*([^*]+)\*/).map((piece, place) => ({ text: piece, isBold: place % 2 === 1 }));
  const isInside = (place: number) => place > 0 && place < pieces.length - 1;
  return pieces.filter((piece, place) => piece.text || isInside(place)).map((piece, place) => ({ key: place + 1, ...piece }));
}
