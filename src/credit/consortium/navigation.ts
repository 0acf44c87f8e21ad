import { KovNavigation, type Navigation } from '@/core/navigation';
import type { Segment } from './records';

/** A screen's parameters stand in one entry of its route; `prefix` names the screen's events. */
export const buildNavigatorParams = <P extends object>(params: P & { prefix?: string }) => ({
  customParam: params,
  ...(params.prefix && { trackingOptions: { eventPrefix: params.prefix } }),
});

export interface ConsortiumProps<P> {
  navigation: Navigation;
  route: { params: { customParam: P; trackingOptions?: { eventPrefix: string } } };
}

type Named = Pick<Segment, 'textoTipoGrupoConsorcio' | 'textoTipoGrupoConsorcioAgrupador'>;

/** Segments that are sold together go by the name of their group. */
export const setGroupedSegment = ({ textoTipoGrupoConsorcioAgrupador, textoTipoGrupoConsorcio }: Named) =>
  textoTipoGrupoConsorcioAgrupador || textoTipoGrupoConsorcio;

export const setPrefixSegment = (segment: Named) => `consorcios-${setGroupedSegment(segment).toLowerCase()}`;

/** The one screen is all that is left on the stack. */
export const resetNavigation = (navigation: Navigation, name: string, params?: object) =>
  KovNavigation.reset(0, [{ name, params }], navigation);
