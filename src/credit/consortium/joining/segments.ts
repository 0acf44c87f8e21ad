import type { Segment } from '../records';

/** What is chosen from first: segments that another one gathers stand below it, unless they are named for the first choice too. */
export function firstSegments(segments: Segment[]): Segment[] {
  const gathered = new Set(segments.flatMap(({ segmentosAgrupados = [] }) => segmentosAgrupados));
  return segments.filter(
    ({ codigoTipoGrupoConsorcio, textoTipoGrupoConsorcioAgrupador }) =>
      textoTipoGrupoConsorcioAgrupador || !gathered.has(codigoTipoGrupoConsorcio),
  );
}

export const gatheredBy = ({ segmentosAgrupados = [] }: Segment, segments: Segment[]) =>
  segments.filter(({ codigoTipoGrupoConsorcio }) => segmentosAgrupados.includes(codigoTipoGrupoConsorcio));
