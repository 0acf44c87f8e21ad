import { hasScreen } from '@/core/bundles';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import type { InfoCard } from './operations';

/** The label for analytics. Only the first blank is replaced, because the existing reports depend on it. */
export const labelOf = ({ textoTitulo = '' }: InfoCard) => textoTitulo.replace(' ', '_').toUpperCase();

/** The link comes from the server, so it is only followed if it names an existing screen. Opening it runs the usual checks. */
export function targetOf({ textoLinkServico: kind, textoLinkEncaminhamento: link = '' }: InfoCard): NavigationRecord | undefined {
  if (kind !== 'NAVIGATE' && kind !== 'OPEN') return undefined;
  const [targetBundle, target] = kind === 'OPEN' ? link.split(':') : [undefined, link];
  return target && hasScreen(target, targetBundle)
    ? { type: NavigationTypes.SCREEN, target, targetBundle, params: {} }
    : undefined;
}
