import { AnalyticsCentral } from '@/core/analytics';
import { type Cents, Money } from '@/core/text';
import type { RequestToPay } from './operations';

/**
 * Pilots: the first one adds cards, the second one shows the checkout's list of options, and the third one shows the costs of
 * each option.
 */
export const PAY_OR_RECEIVE_CREDIT_CARD = 'PAGAR_RECEBER_CARTAO';
export const PAY_OR_RECEIVE_NEW_CHECKOUT = 'PAGAR_RECEBER_NOVO_CHECKOUT';
export const PAY_OR_RECEIVE_NEW_CHECKOUT_B = 'PAGAR_RECEBER_NOVO_CHECKOUT_B';

export const OPTIONS = [
  { option: 'onDemand', icon: 'data-transfer-1', title: 'À vista/PIX', subtitle: 'Pague no débito, sem custos' },
  { option: 'onInstallments', icon: 'banking-transfer-reccuring-2', title: 'Parcelado', subtitle: 'Divida em até 12 vezes' },
  { option: 'onCard', icon: 'credit-card', title: 'Cartão de crédito', subtitle: 'Use seu cartão preferido' },
  { option: 'onBill', icon: 'barcode-3', title: 'Boleto', subtitle: 'Pague onde você preferir' },
] as const;
export type Option = (typeof OPTIONS)[number]['option'];

export const SIMULATED_INSTALLMENTS = 2;

/** The last two digits are the cents, with or without a comma before them. */
export const centsOf = (value: string) => Money.fromCents(value.replace(/\D/g, ''));

/** In cents, for instalments the amount of each one. These are estimates, and the summary shows the bank's own values. */
export const simulateValues = (amount: Cents): Record<Option, Cents> => ({
  onDemand: amount,
  onInstallments: Money.share(Money.times(amount, 1.0423), SIMULATED_INSTALLMENTS),
  onCard: Money.times(amount, 1.0955),
  onBill: amount,
});

const PAGAR_OU_RECEBER = 'Pagar ou Receber';
const PAGAR = { PAGAMENTO: 'Pagamento', SUCESSO: 'Pagamento realizado' };

function report(step: string, parameters?: object) {
  try {
    AnalyticsCentral.getInstance().sendEvent(`${PAGAR_OU_RECEBER}:${step}`, parameters);
  } catch {
    // Analytics must not delay the payment.
  }
}

export const sendPaymentOptionChosenEvent = (
  { paymentType, qrcode, paymentID }: RequestToPay['transactionInfo'],
  option: Option,
  value: number,
) => report(PAGAR.PAGAMENTO, { tipo_pagamento: String(paymentType), qrcode, paymentID, option, value });

export const sendPaymentSuccessEvent = () => report(PAGAR.SUCESSO);
