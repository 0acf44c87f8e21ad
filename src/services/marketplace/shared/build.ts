import { BUNDLES, clientText, KovApplicationContext } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';

/** Where the marketplace ships by itself, every search is one more screen to go back from. */
const own = {
  postalCode: '99999-999',
  show: (navigation: Navigation, screen: string, params: object) =>
    navigation.push(screen, { screen, currentClient: clientText(), ...params }),
};

/** Inside of the home loans' bundle, where others open its products. */
const nested: typeof own = {
  postalCode: '99.999-999',
  show: (navigation, screen, params) => navigation.navigate(screen, params),
};

/** The marketplace ships twice. This is all that differs. */
export const build = () => (KovApplicationContext.isCurrentBundle(BUNDLES.MARKETPLACE) ? own : nested);

export const show = (navigation: Navigation, screen: string, params: object = {}) => build().show(navigation, screen, params);
