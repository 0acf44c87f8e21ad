import type { Bounds } from './face';

export interface Region {
  left: number;
  top: number;
  width: number;
  height: number;
}

// The margin around the face. At the left and the top it is a share of the distance to the picture's edge, at the right and the
// bottom a share of the face's size.
const inicioXPontoCorte = 0.35;
const inicioYPontoCorte = 0.4;
const larguraCorte = 0.25;
const tamanhoCorte = 0.3;

/** The part of the picture to keep: the face with a margin, as far as the picture allows. */
export function regionAround({ origin: { x, y }, size }: Bounds, picture: { width: number; height: number }): Region {
  const left = Math.max(0, x - x * inicioXPontoCorte);
  const top = Math.max(0, y - y * inicioYPontoCorte);
  const width = size.width + size.width * larguraCorte + x * inicioXPontoCorte;
  const height = size.height + size.height * tamanhoCorte + y * inicioYPontoCorte;
  return { left, top, width: Math.min(width, picture.width - left), height: Math.min(height, picture.height - top) };
}
