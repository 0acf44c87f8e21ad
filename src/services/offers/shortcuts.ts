import { BUNDLES } from '@/core/bundles';
import { enabled } from '@/core/features';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { journeys, ofCustomer } from '../shared/journeys';
import { placeOfShortcut } from './home';
import type { ShopHome, Shortcut } from './operations';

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
    return isMarketplace && !enabled({ pilot: 'e2e' }) ? [] : shortcut;
  });
}

/** Serve while the bank gives no shortcuts of its own. */
const fallback: Entry[] = [
  { label: 'Vantagens', iconName: 'rel-attendance-number', target: journeys.benefits('widget') },
  { label: 'Recargas', iconName: 'ui-mobile', target: journeys.recharge('menu') },
  { label: 'Cashback', iconName: 'fin-bank-account', target: journeys.cashback('widget') },
].map((shortcut) => ({ ...shortcut, id: `${shortcut.label}_Fallback` }));

export const shortcutsOf = ({ listaAcessoAgil = [] }: ShopHome): Entry[] =>
  listaAcessoAgil.length === 0
    ? fallback
    : patch(listaAcessoAgil).map((shortcut) => ({
        id: shortcut.textoTituloAgil,
        label: shortcut.textoTituloAgil,
        iconName: shortcut.textoIconeAgil,
        target: placeOfShortcut(shortcut),
      }));
