import { BUNDLES, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { openAskedConsent } from '../open-finance/askedConsent';
import { type CardParams, cardParamsIn } from '../store';

export interface EntryParams extends CardParams {
  /** Another institution asks for the customer's card data. */
  codigoConsentimento?: string;
}

/** Leads to the centre, through the login by CPF or by branch and account where nobody is logged in. */
export async function cardEntryRouting(navigation: Navigation, given: EntryParams = {}) {
  const { codigoConsentimento } = given;
  if (KovUser.isUserLoggedIn()) {
    navigation.replace('CardCentralV2', cardParamsIn(given));
    if (codigoConsentimento) await openAskedConsent(codigoConsentimento);
    return;
  }
  // The login ends on the home, and the door opens once more above it.
  const params = { ...cardParamsIn(given), codigoConsentimento };
  const again = { type: NavigationTypes.SCREEN, target: 'CardEntry', params, loginRequired: true };
  const isIn = await open({ ...again, audiences: ['nc', 'pf'] }, navigation);
  if (!isIn && KovApplicationContext.isCurrentBundle(BUNDLES.CARTAO)) KovBundleNavigation.closeBundle();
}
