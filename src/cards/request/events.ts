/*
 * Reports what happens in a card request to analytics, with all names taken from the translated
 * texts. The other functions are shorthands for `sendEvent`, and closing a page also closes the
 * whole bundle.
 */
import { track } from '@/core/analytics';
import { KovBundleNavigation } from '@/core/bundles';
import { translate } from './texts';

export type Page =
  'prioritizedOffer' | 'benefits' | 'invoice' | 'cardType' | 'confirmationMenu' | 'cardDebt' | 'socialSavings' | 'error';
type Identifier = 'close' | 'changeDate' | 'hireError' | 'error';

/**
 * Page and identifier are joined into one name with `||` between them, so both need a translation
 * under their key.
 */
export function sendEvent(page: Page, action: 'click' | 'error', identifier: Identifier, params?: object) {
  track({
    category: translate('cardOnboarding.analytics.categories.clientInteraction'),
    action: translate(`cardOnboarding.analytics.actions.${action}`),
    name: `${translate(`cardOnboarding.analytics.pages.${page}`)}||${translate(`cardOnboarding.analytics.identifiers.${identifier}`)}`,
    params,
  });
}

export const sendEventChangeDate = () => sendEvent('confirmationMenu', 'click', 'changeDate');
export const sendEventHireError = (page: Page) => sendEvent(page, 'error', 'hireError');

/** Returns the handler for a page's close button. */
export const handleClose = (page: Page) => () => {
  // Sent before the bundle closes.
  sendEvent(page, 'click', 'close');
  KovBundleNavigation.closeBundle();
};
