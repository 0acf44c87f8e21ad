/*
 * Decides from two pilot switches where the cashback link leads and which of the bank's shortcuts
 * stay in the list. Both functions send a customer in the 'afiliados' pilot to the one destination
 * declared here, so a change to it reaches the link and the shortcut together.
 */
import { BUNDLES } from '@/core/bundles';
import { enabled } from '@/core/features';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import type { Shortcut } from '../offers/operations';
import { journeys, ofCustomer } from '../shared/journeys';

export const afiliadosScreen = { target: 'AffiliatesCashbackScreen', targetBundle: BUNDLES.AFILIADOS };

/** Where the customer sees what has come back, and at which shops more does. */
export const cashbackPlace = (): NavigationRecord =>
  enabled({ pilot: 'afiliados' })
    ? ofCustomer({ type: NavigationTypes.SCREEN, ...afiliadosScreen })
    : journeys.cashback('widget');

/** The bank's shortcuts as this customer may use them. */
export function patch(shortcuts: Shortcut[]): Shortcut[] {
  return shortcuts.flatMap((shortcut) => {
    const { textoTipoAgil, jsonParametroNavegacaoAgil } = shortcut;
    if (textoTipoAgil === 'afiliados' && enabled({ pilot: 'afiliados' })) {
      const { target, targetBundle } = afiliadosScreen;
      const place = { textoTipoNavegacaoAgil: 'REACT', textoDestinoAgil: target, textoPackageDestinoAgil: targetBundle };
      return { ...shortcut, jsonParametroNavegacaoAgil: { ...place, textoRotaAgil: '' } };
    }
    const isMarketplace = jsonParametroNavegacaoAgil?.textoDestinoAgil === 'E2EHomeScreen';
    // flatMap flattens the empty array to nothing, which removes the shortcut. One without
    // navigation parameters never counts as the marketplace and passes unchanged.
    return isMarketplace && !enabled({ pilot: 'e2e' }) ? [] : shortcut;
  });
}
