import { KovError } from '@/core/errors';
import { KovNavigation, type Route, routeTo } from '@/core/navigation';
import { bankChanged, useAskedOnce } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { defineFlow, type FlowProps, journeyOf, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import type { PaymentSource } from '@/journeys/source';
import type { CheckoutCard } from '../cards/card';
import type { Brand } from '../open-finance/operations';
import type { PaymentType } from '../shared/codes';
import { isPaid, type Payment } from '../shared/payment-state';
import { type CheckoutScreenName, navigateWithCustomTracking, useTrackedView } from '../shared/tracking';
import type { CheckoutParameters } from './entry';
import { getSolicitationInfo, INVALID_SOLICITATION, type Paying, type Solicitation } from './operations';
import { type Means, successOf } from './values';

export interface Draft extends CheckoutParameters {
  /** In cents. Only set if the payer can choose the amount. */
  amount?: Cents;
  account?: PaymentSource;
  card?: CheckoutCard;
  brand?: Brand;
  payment?: Payment;
  /** How it was paid. */
  means?: Means;
}

/** Each payment method continues from the first screen, and ends by calling `paid`. */
const checkoutFlow = defineFlow<Draft>({ steps: [{ name: 'CheckoutPayment' }] });

const trackedSteps = {
  PaymentDebitAccountSelection: 'paymentDebSwitched',
  PaymentCreditCardSelection: 'paymentCrtChangedCard',
  PaymentBitfy: 'paymentBitfy',
} as Record<string, string | undefined>;

/** Links can be forged, so only the charge's number is used from them. */
const draftOf = (screen: string) => (params: CheckoutParameters) =>
  screen === 'CheckoutPaymentLink' ? { solicitationNumber: String(params.solicitationNumber ?? '') } : params;

/** Each of the payer's screens can be opened with `CheckoutParameters`. */
export type CheckoutProps<Params = unknown> = FlowProps<Params & CheckoutParameters>;

export function useCheckout(props: CheckoutProps) {
  const { navigation, route } = props;
  const { id: flow, draft, change } = useFlow(checkoutFlow, props, draftOf(route.name));
  useTrackedView(route);

  /** Removes the checkout's screens with everything above them. */
  function leave(...next: Route[]) {
    const { routes } = navigation.getState();
    const first = routes.findIndex((each) => journeyOf(each) === flow);
    if (first < 0) return;
    const left = [...routes.slice(0, first), ...next];
    if (left.length > 0) KovNavigation.reset(left.length - 1, left, navigation);
    else goHome();
  }

  return {
    flow,
    draft,
    change,
    /** False after the customer has logged out. Then no screen may continue by itself. */
    isOpen: () => flow in checkoutFlow.drafts.getState(),

    go(screen: CheckoutScreenName, changes: Partial<Draft> = {}, how: 'push' | 'replace' = 'push') {
      change(changes);
      const flowName = trackedSteps[screen];
      if (flowName) navigateWithCustomTracking(navigation, screen, { flow }, { flowName, flowVersion: '1' }, how);
      else navigation[how](screen, { flow });
    },

    close: () => (draft.onCloseModuleButton ? draft.onCloseModuleButton() : leave()),

    /**
     * Call it when the bank has accepted the payment. The caller of the checkout is only informed when the payment is complete.
     */
    paid(payment: Payment, means: Means = {}) {
      // Two screens may be waiting for the same Pix.
      if (checkoutFlow.drafts.getState()[flow]?.payment) return;
      const { redirectTo, solicitationNumber, operationCode, onPaymentSuccess } = draft;
      const success = isPaid(payment) && successOf(payment, means);
      change({ payment, means });
      if (success && redirectTo) leave({ name: redirectTo, params: { ...success, solicitationNumber, operationCode } } as Route);
      else leave(routeTo('CheckoutPaymentSuccess', { flow }));
      bankChanged();
      if (success) onPaymentSuccess?.(success);
    },
  };
}
export type Checkout = ReturnType<typeof useCheckout>;

/** The charge. It is loaded once by each screen. */
export const useSolicitation = ({ solicitationData, solicitationNumber }: Draft) =>
  useAskedOnce(
    async () => {
      if (!solicitationNumber) throw new KovError(INVALID_SOLICITATION);
      return solicitationData ?? getSolicitationInfo({ numeroSolicitacaoPagamento: solicitationNumber });
    },
    { of: solicitationNumber },
  );

export const payingOf = (
  request: Solicitation,
  { solicitationNumber, amount = 0, operationCode }: Draft,
  kind: PaymentType,
): Paying => ({
  numeroSolicitacaoPagamento: Number(solicitationNumber),
  codigoTipoPagamento: kind,
  valorPagamento: request.valorFimCalculado || Money.reais(amount),
  codigoOperacao: operationCode,
});
