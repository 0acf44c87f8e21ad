import { hasScreen } from '@/core/bundles';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import type { InfoCard } from './operations';

/** For the reports. They have always had only the first blank replaced. */
export const labelOf = ({ textoTitulo = '' }: InfoCard) => textoTitulo.replace(' ', '_').toUpperCase();

/** The link is the server's text: it counts only where it names a screen that we have, and goes through the opener's checks. */
export function targetOf({ textoLinkServico: kind, textoLinkEncaminhamento: link = '' }: InfoCard): NavigationRecord | undefined {
  if (kind !== 'NAVIGATE' && kind !== 'OPEN') return undefined;
  const [targetBundle, target] = kind === 'OPEN' ? link.split(':') : [undefined, link];
  return target && hasScreen(target, targetBundle)
    ? { type: NavigationTypes.SCREEN, target, targetBundle, params: {} }
    : undefined;
}
