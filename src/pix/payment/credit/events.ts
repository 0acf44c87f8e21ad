import { KovBundleNavigation } from '@/core/bundles';
import { type Cents, Money } from '@/core/text';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';
import { pixProfile } from '../../shared/profile';
import type { Instalments } from '../draft';

const { CDC_INSTALLMENT } = MATOMO_EVENTS_IDENTIFIER;
type CreditEvent = Exclude<keyof typeof CDC_INSTALLMENT, 'CATEGORY'>;

/** Reports an event on the way to a loan. */
export const reportCredit = (event: CreditEvent, detail?: string) =>
  registerPiwikEvent(CDC_INSTALLMENT.CATEGORY, CDC_INSTALLMENT[event], detail);

export function reportPlan({ count, creditLine }: Instalments, amount: Cents) {
  const words = pixProfile().reportsLoanAmount
    ? `Valor R$ ${Money.format(amount)}; parcela ${count}; linha: ${creditLine}.`
    : `Cliente selecionou a parcela ${count}, codigoLinhaCredito: ${creditLine}.`;
  reportCredit('SELECTED_PARCEL_CDC', words);
}

/** Returns a handler for the close button, which leaves the whole Pix area. */
export const leaveCredit = (screen: string) => () => {
  reportCredit('CLOSE_SCREEN', ` ${screen}`);
  KovBundleNavigation.closeBundle();
};
