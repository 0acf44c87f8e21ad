import { KovBundleNavigation } from '@/core/bundles';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';

const { CDC_INSTALLMENT } = MATOMO_EVENTS_IDENTIFIER;
type CreditEvent = Exclude<keyof typeof CDC_INSTALLMENT, 'CATEGORY'>;

/** Reports a step on the way to the credit. */
export const reportCredit = (event: CreditEvent, detail?: string) =>
  registerPiwikEvent(CDC_INSTALLMENT.CATEGORY, CDC_INSTALLMENT[event], detail);

/** Gives the close button of a credit screen: the customer leaves the whole area. */
export const leaveCredit = (screen: string) => () => {
  reportCredit('CLOSE_SCREEN', ` ${screen}`);
  KovBundleNavigation.closeBundle();
};
