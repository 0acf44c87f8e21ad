import { BUNDLES, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { openAskedConsent } from '../open-finance/askedConsent';
import { type CardParams, cardParamsIn } from '../store';

export interface EntryParams extends CardParams {
  /** Set if another institution requests the customer's card data. */
  codigoConsentimento?: string;
}

/** Leads to the card centre. Customers who aren't logged in first log in with their CPF or their account. */
export async function cardEntryRouting(navigation: Navigation, given: EntryParams = {}) {
  const { codigoConsentimento } = given;
  if (KovUser.isUserLoggedIn()) {
    navigation.replace('CardCentralV2', cardParamsIn(given));
    if (codigoConsentimento) await openAskedConsent(codigoConsentimento);
    return;
  }
  // Login ends on the home screen, which then opens this entrance again.
  const params = { ...cardParamsIn(given), codigoConsentimento };
  const again = { ...screenRecord('CardEntry', params), loginRequired: true };
  const isIn = await open({ ...again, audiences: ['nc', 'pf'] }, navigation);
  if (!isIn && KovApplicationContext.isCurrentBundle(BUNDLES.CARTAO)) KovBundleNavigation.closeBundle();
}
