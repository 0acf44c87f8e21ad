/*
 * Confirms a paid request, with its recipient, amount, card and instalments. It loads nothing
 * itself: everything comes from the params, so whoever opens it has to pass the complete result.
 * Closing leads home.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { goHome } from '@/journeys/flow/goHome';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { sourceName } from '@/journeys/source/source';
import { type CheckoutCard, cardSource } from '../../cards/card';
import { receiptOfCheckout } from '../../payer/result/receipt';
import type { Payment } from '../../shared/payment-state';

/** Amounts are in reais. */
export interface PayingSuccess {
  /**
   * Missing if the payment was reported without a card.
   */
  card?: CheckoutCard;
  profileUserDataParms: { nomeClienteDestino: string; fotoClienteDestino?: string };
  transactionName: string;
  installments: number;
  /**
   * What each instalment costs the payer, surcharge included, so it can exceed value: a request of
   * 100 paid at once by card has 109.55 here.
   */
  installmentValue: number;
  value: number;
  payment: Payment;
}

export default function PayOrReceivePayingSuccess({ navigation, route: { params } }: ScreenProps<PayingSuccess>) {
  const { card, profileUserDataParms, transactionName, installments, installmentValue, value, payment } = params;
  return (
    <ResultScreen
      title="Pagamento confirmado"
      amount={inReais(value)}
      text={`para ${profileUserDataParms.nomeClienteDestino}`}
      details={[
        ...fact('Solicitação', transactionName),
        ...fact('Cartão', card && sourceName(cardSource(card))),
        ...fact('Na fatura', `${installments}x de ${inReais(installmentValue)}`),
      ]}
      receipt={receiptOfCheckout(payment, navigation)}
      onClose={goHome}
    />
  );
}
