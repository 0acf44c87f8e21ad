import type { Segment } from '../records';

/** The segments shown first. Those that belong to another segment are left out, unless they have a name for this list. */
export function firstSegments(segments: Segment[]): Segment[] {
  const gathered = new Set(segments.flatMap(({ segmentosAgrupados = [] }) => segmentosAgrupados));
  return segments.filter(
    ({ codigoTipoGrupoConsorcio, textoTipoGrupoConsorcioAgrupador }) =>
      textoTipoGrupoConsorcioAgrupador || !gathered.has(codigoTipoGrupoConsorcio),
  );
}

export const gatheredBy = ({ segmentosAgrupados = [] }: Segment, segments: Segment[]) =>
  segments.filter(({ codigoTipoGrupoConsorcio }) => segmentosAgrupados.includes(codigoTipoGrupoConsorcio));
