import { type Given, KovNavigation, type Navigation, routeTo, type ScreenName, type ScreenProps } from '@/core/navigation';
import type { Segment } from './records';

/** The parameters are nested under `customParam`. `prefix` is used in the names of analytics events. */
export const buildNavigatorParams = <P extends object>(params: P & { prefix?: string }) => ({
  customParam: params,
  ...(params.prefix && { trackingOptions: { eventPrefix: params.prefix } }),
});

export type ConsortiumProps<P> = ScreenProps<{ customParam: P; trackingOptions?: { eventPrefix: string } }>;

type Named = Pick<Segment, 'textoTipoGrupoConsorcio' | 'textoTipoGrupoConsorcioAgrupador'>;

/** Segments that are sold together share the name of their group. */
export const setGroupedSegment = ({ textoTipoGrupoConsorcioAgrupador, textoTipoGrupoConsorcio }: Named) =>
  textoTipoGrupoConsorcioAgrupador || textoTipoGrupoConsorcio;

export const setPrefixSegment = (segment: Named) => `consorcios-${setGroupedSegment(segment).toLowerCase()}`;

/** Removes all other screens from the stack. */
export const resetNavigation = <Name extends ScreenName>(navigation: Navigation, name: Name, ...params: Given<Name>) =>
  KovNavigation.reset(0, [routeTo(name, ...params)], navigation);
