import type { Bounds } from './face';

export interface Region {
  left: number;
  top: number;
  width: number;
  height: number;
}

// How much is kept around the face: of the distance to the picture's edge at the left and above,
// of the face's own size at the right and below.
const inicioXPontoCorte = 0.35;
const inicioYPontoCorte = 0.4;
const larguraCorte = 0.25;
const tamanhoCorte = 0.3;

/** What of a picture is kept: the face and a little around it, never more than there is. */
export function regionAround({ origin: { x, y }, size }: Bounds, picture: { width: number; height: number }): Region {
  const left = Math.max(0, x - x * inicioXPontoCorte);
  const top = Math.max(0, y - y * inicioYPontoCorte);
  const width = size.width + size.width * larguraCorte + x * inicioXPontoCorte;
  const height = size.height + size.height * tamanhoCorte + y * inicioYPontoCorte;
  return { left, top, width: Math.min(width, picture.width - left), height: Math.min(height, picture.height - top) };
}
