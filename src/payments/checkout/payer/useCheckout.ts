import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { HomeUpdater } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { defineFlow, type FlowProps, journeyOf, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import type { PaymentSource } from '@/journeys/source';
import type { CheckoutCard } from '../cards/card';
import type { Brand } from '../open-finance/operations';
import type { PaymentType } from '../shared/codes';
import { inOwnWords } from '../shared/failure';
import { isPaid, type Payment } from '../shared/payment-state';
import { navigateWithCustomTracking, useTrackedView } from '../shared/tracking';
import type { CheckoutParameters } from './entry';
import { getSolicitationInfo, INVALID_SOLICITATION, type Paying, type Solicitation } from './operations';
import { type Means, successOf } from './values';

export interface Draft extends CheckoutParameters {
  /** In cents, where the charge leaves the amount to its payer. */
  amount?: number;
  account?: PaymentSource;
  card?: CheckoutCard;
  brand?: Brand;
  payment?: Payment;
}

/** The kinds branch off the first screen, and each ends by `paid`. */
const checkoutFlow = defineFlow<Draft>({ steps: [{ name: 'CheckoutPayment' }] });

const trackedSteps = {
  PaymentDebitAccountSelection: 'paymentDebSwitched',
  PaymentCreditCardSelection: 'paymentCrtChangedCard',
  PaymentBitfy: 'paymentBitfy',
} as Record<string, string | undefined>;

/** Anybody can write a link: it names the charge, and says neither what is shown of it nor what follows. */
const draftOf = (screen: string) => (params: CheckoutParameters) =>
  screen === 'CheckoutPaymentLink' ? { solicitationNumber: String(params.solicitationNumber ?? '') } : params;

/** Balances, limits and statements are asked for anew when they next show. */
export function moneyHasMoved() {
  HomeUpdater.updateHome();
  void queryClient.invalidateQueries({ refetchType: 'none' });
}

/** For all of the payer's screens. Each may be opened with `CheckoutParameters`. */
export function useCheckout(props: FlowProps) {
  const { navigation, route } = props;
  const { id: flow, draft, change } = useFlow(checkoutFlow, props, draftOf(route.name));
  useTrackedView(route);

  /** Takes the checkout's screens away, and all above them. */
  function leave(...next: { name: string; params: object }[]) {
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
    /** Once the customer has left the bank, no screen goes on by itself. */
    isOpen: () => flow in checkoutFlow.drafts.getState(),

    go(screen: string, changes: Partial<Draft> = {}, how: 'push' | 'replace' = 'push') {
      change(changes);
      const flowName = trackedSteps[screen];
      if (flowName) navigateWithCustomTracking(navigation, screen, { flow }, { flowName, flowVersion: '1' }, how);
      else navigation[how](screen, { flow });
    },

    close: () => (draft.onCloseModuleButton ? draft.onCloseModuleButton() : leave()),

    /** The bank has the payment. Whoever opened the checkout hears of it only once it is made. */
    paid(payment: Payment, means: Means = {}) {
      // Two screens may be waiting for the same Pix.
      if (checkoutFlow.drafts.getState()[flow]?.payment) return;
      const { redirectTo, solicitationNumber, operationCode, onPaymentSuccess } = draft;
      const success = isPaid(payment) && successOf(payment, means);
      change({ payment });
      if (success && redirectTo) leave({ name: redirectTo, params: { ...success, solicitationNumber, operationCode } });
      else leave({ name: 'CheckoutPaymentSuccess', params: { flow } });
      moneyHasMoved();
      if (success) onPaymentSuccess?.(success);
    },
  };
}
export type Checkout = ReturnType<typeof useCheckout>;

/** The charge, loaded once for all screens of a journey. */
export function useSolicitation({ solicitationData, solicitationNumber }: Draft) {
  async function queryFn() {
    if (!solicitationNumber) throw new KovError(INVALID_SOLICITATION);
    return inOwnWords(getSolicitationInfo({ numeroSolicitacaoPagamento: solicitationNumber }));
  }
  const queryKey = ['checkout', 'solicitation', solicitationNumber];
  // A charge is paid by its number, which its own record doesn't tell.
  const initialData = solicitationNumber ? solicitationData : undefined;
  return useQuery({ queryKey, queryFn, initialData, staleTime: Infinity, gcTime: 0 }, queryClient);
}

export const payingOf = (
  request: Solicitation,
  { solicitationNumber, amount = 0, operationCode }: Draft,
  kind: PaymentType,
): Paying => ({
  numeroSolicitacaoPagamento: Number(solicitationNumber),
  codigoTipoPagamento: kind,
  valorPagamento: request.valorFimCalculado || amount / 100,
  codigoOperacao: operationCode,
});
