import { KovBundleNavigation } from '@/core/bundles';
import { Money } from '@/core/text';
import { MATOMO_EVENTS_IDENTIFIER, registerPiwikEvent } from '../../shared/events';
import { pixProfile } from '../../shared/profile';
import type { Instalments } from '../draft';

const { CDC_INSTALLMENT } = MATOMO_EVENTS_IDENTIFIER;
type CreditEvent = Exclude<keyof typeof CDC_INSTALLMENT, 'CATEGORY'>;

/** Reports a step on the way to the credit. */
export const reportCredit = (event: CreditEvent, detail?: string) =>
  registerPiwikEvent(CDC_INSTALLMENT.CATEGORY, CDC_INSTALLMENT[event], detail);

export function reportPlan({ count, creditLine }: Instalments, amount: number) {
  const words = pixProfile().reportsLoanAmount
    ? `Valor R$ ${Money.format(amount)}; parcela ${count}; linha: ${creditLine}.`
    : `Cliente selecionou a parcela ${count}, codigoLinhaCredito: ${creditLine}.`;
  reportCredit('SELECTED_PARCEL_CDC', words);
}

/** Gives the close button of a credit screen: the customer leaves the whole area. */
export const leaveCredit = (screen: string) => () => {
  reportCredit('CLOSE_SCREEN', ` ${screen}`);
  KovBundleNavigation.closeBundle();
};
