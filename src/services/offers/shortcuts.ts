/*
 * Turns the answer for the shopping home into the shortcuts shown there as entries. shortcutsOf
 * takes the list the bank sent, or a fixed fallback if there is none, and patch adapts that list
 * to the customer's pilots before each shortcut gets its icon and its place. The pilots are asked
 * while the list is built, not when the module loads, so a later call can give a different result.
 */
import { BUNDLES } from '@/core/bundles';
import { inPilot } from '@/core/features';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { bankIcon } from '@/design-system/icons/bankIcon';
import type { Entry } from '@/journeys/entries';
import { journeys, ofCustomer } from '../shared/journeys';
import { placeOfShortcut } from './home';
import type { ShopHome, Shortcut } from './operations';

export const afiliadosScreen = { target: 'AffiliatesCashbackScreen', targetBundle: BUNDLES.AFILIADOS };

/** The customer's cashback, and the shops that offer it. */
export const cashbackPlace = (): NavigationRecord =>
  inPilot('afiliados') ? ofCustomer({ type: NavigationTypes.SCREEN, ...afiliadosScreen }) : journeys.cashback('widget');

/** The same pilot as on the shopping home, whose name the bank may shorten. */
const hasMarketplace = () => ['E2E_ACESSO_HOME', 'e2e'].some(inPilot);

/** The bank's shortcuts, adapted to this customer. */
export function patch(shortcuts: Shortcut[]): Shortcut[] {
  // With flatMap, one pass can both change a shortcut and leave one out: an object is kept as it
  // is, and an empty array adds nothing.
  return shortcuts.flatMap((shortcut) => {
    const { textoTipoAgil, jsonParametroNavegacaoAgil } = shortcut;
    if (textoTipoAgil === 'afiliados' && inPilot('afiliados')) {
      const { target, targetBundle } = afiliadosScreen;
      // The copy leaves the bank's own shortcut untouched. The navigation parameters are replaced
      // as a whole, so nothing else the bank sent in them survives.
      return { ...shortcut, jsonParametroNavegacaoAgil: { textoDestinoAgil: target, textoPackageDestinoAgil: targetBundle } };
    }
    const isMarketplace = jsonParametroNavegacaoAgil.textoDestinoAgil === 'E2EHomeScreen';
    return isMarketplace && !hasMarketplace() ? [] : shortcut;
  });
}

/** Used if the bank doesn't send any shortcuts. */
const fallback: Entry[] = [
  { label: 'Vantagens', iconName: 'rel-attendance-number', target: journeys.benefits('widget') },
  { label: 'Recargas', iconName: 'ui-mobile', target: journeys.recharge('menu') },
  { label: 'Cashback', iconName: 'fin-bank-account', target: journeys.cashback('widget') },
].map((shortcut) => ({ ...shortcut, id: `${shortcut.label}_Fallback` }));

/**
 * A missing list counts as an empty one. The fallback is chosen before patch runs, so it doesn't
 * step in for shortcuts that patch drops. The title serves as both id and label.
 */
export const shortcutsOf = ({ listaAcessoAgil = [] }: ShopHome): Entry[] =>
  listaAcessoAgil.length === 0
    ? fallback
    : patch(listaAcessoAgil).map((shortcut) => ({
        id: shortcut.textoTituloAgil,
        label: shortcut.textoTituloAgil,
        iconName: bankIcon(shortcut.textoIconeAgil, 'ui-link'),
        target: placeOfShortcut(shortcut),
      }));
