import { BUNDLES, clientText, KovApplicationContext } from '@/core/bundles';
import { type Given, type Navigation, type ScreenName, unchecked } from '@/core/navigation';

/** In the marketplace's own bundle, every search opens a new screen, so that the customer can go back. */
const own = {
  postalCode: '99999-999',
  show: (navigation: Navigation, screen: string, params: object = {}) =>
    unchecked(navigation).push(screen, { screen, currentClient: clientText(), ...params }),
};

/** Within the bundle for home loans, where other areas open products of the marketplace. */
const nested: typeof own = {
  postalCode: '99.999-999',
  show: (navigation, screen, params) => unchecked(navigation).navigate(screen, params),
};

/** The marketplace is part of two bundles. This file contains everything that differs between them. */
export const build = () => (KovApplicationContext.isCurrentBundle(BUNDLES.MARKETPLACE) ? own : nested);

export const show = <Name extends ScreenName>(navigation: Navigation, screen: Name, ...[params]: Given<Name>) =>
  build().show(navigation, screen, params);
