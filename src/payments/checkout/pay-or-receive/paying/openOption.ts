/*
 * Carries out the chosen payment option. It reports the choice and then takes one of three ways: a
 * slip is issued and shown, debit and financing go to their summaries, and a card payment first
 * asks whether its total is acceptable. All ways but the slip need the consent of `mayPay`.
 */
import type { Navigation } from '@/core/navigation';
import { type Cents, Money, writeMoney } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { goHome } from '@/journeys/flow/goHome';
import { run } from '@/journeys/task/run';
import { showSlipFile } from '../../payer/openKind';
import { mayPay } from '../../payer/payer';
import { retrieveCardOption } from './card-option';
import { issueRequestSlip, type RequestToPay } from './operations';
import { type Option, sendPaymentOptionChosenEvent, sendPaymentSuccessEvent, simulateValues } from './options';

/**
 * Parameters for the checkout. It ends at the home, because a request can be paid several times and nobody should do so by going
 * back.
 */
export const checkoutParameters = (request: Pick<RequestToPay, 'numeroSolicitacaoPagamento'>) => ({
  solicitationNumber: request.numeroSolicitacaoPagamento,
  onPaymentSuccess: sendPaymentSuccessEvent,
  onCloseModuleButton: goHome,
});

export async function openOption(option: Option, request: RequestToPay, amount: Cents, navigation: Navigation) {
  const { transactionInfo, dstClientInfo } = request;
  // Sent before anything can stop the payment, so abandoned choices are reported too. For
  // instalments, the value is that of a single one.
  sendPaymentOptionChosenEvent(transactionInfo, option, Money.reais(simulateValues(amount)[option]));

  if (option === 'onBill') {
    const slip = await run(() => issueRequestSlip({ paymentID: transactionInfo.paymentID, valor: Money.reais(amount) }));
    return slip && showSlipFile(slip.arquivoBase64, navigation);
  }
  if (!(await mayPay())) return;
  // Separates the callback from the rest, because the summaries get it and the card screen below
  // doesn't.
  const { onPaymentSuccess, ...paying } = { ...checkoutParameters(request), amount };
  if (option !== 'onCard') {
    return navigation.push(option === 'onDemand' ? 'DebitPaymentSummary' : 'FinancedPaymentSummary', {
      ...paying,
      onPaymentSuccess,
    });
  }

  // Without a price there is nothing to confirm, so the customer stays at the options.
  const card = await run(() => retrieveCardOption(request, amount));
  if (!card) return;
  const question = {
    icon: 'credit-card',
    title: `No cartão, o total é ${writeMoney(card.amountCharged)}`,
  };
  if (!(await ask({ ...question, text: card.helpText ?? '', yes: 'Continuar', no: 'Escolher outra forma' }))) return;
  // `amount` in `paying` is in cents and `value` is the same amount in reais, for example 15000
  // and 150. Neither contains the surcharge that the question showed.
  navigation.push('PayOrReceiveCardPayment', {
    ...paying,
    profileUserDataParms: { nomeClienteDestino: dstClientInfo.name, fotoClienteDestino: dstClientInfo.photo },
    transactionName: transactionInfo.transactionName,
    value: Money.reais(amount),
  });
}
