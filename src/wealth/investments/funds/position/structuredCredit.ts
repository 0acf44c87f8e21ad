/*
 * Offers a loan secured by the customer's investments and opens it in the credit bundle.
 * useCreditOffer finds the limits, and takeCreditOffer passes them either straight to
 * openStructuredCredit or to the introduction, which calls it at its end.
 */
import { BUNDLES, BundleManager } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { persisted, plain } from '@/core/storage';
import type { Limits } from '@/credit';
import { run } from '@/journeys/task/run';

const STRUCTURED_LINE = 2102;
const introduction = persisted('@STRUCTURED_CREDIT_ONBOARDING_TWO_STORE:STRUCTURED_CREDIT_ONBOARDING_TWO_KEY', plain, 'device');

/**
 * Imported on demand, so the credit module is loaded only when limits are first asked for.
 */
const findLimits = async () => (await import('@/credit')).getQueryLimits();

/** The amount that the customer could borrow against their investments. Without an answer, there is no offer. */
export function useCreditOffer(enabled: boolean): Limits | undefined {
  // The flag is tested again on the result, so data still held after it turns false gives no
  // offer.
  const { data } = useAnswer(findLimits, undefined, { enabled });
  return enabled && data?.existeOferta ? data : undefined;
}

export function openStructuredCredit(limits: Limits) {
  const params = {
    limits,
    creditLineCodeToFilterOffers: STRUCTURED_LINE,
    codeLine: STRUCTURED_LINE,
    trackingOptions: { eventPrefix: `cdc${STRUCTURED_LINE}` },
    isCommingMenuCGIP: true,
    comingOnboarding: true,
  };
  return run(() => BundleManager.openBundle(BUNDLES.CREDITO, { params }, 'CentralCreditAccountHolderNewLoan'));
}

/** Shows an introduction first, once on each phone. */
export async function takeCreditOffer(offerData: Limits, navigation: Navigation) {
  // Has three outcomes: true opens the loan, false shows the introduction, and undefined, when the
  // stored mark couldn't be read, does neither.
  const isKnown = await run(async () => (await introduction.get()) === 'DONE');
  if (isKnown) await openStructuredCredit(offerData);
  else if (isKnown === false) navigation.navigate('StructuredCreditOnboardingOne', { offerData });
}

export const markIntroduced = () => introduction.set('DONE');
