/*
 * Lets the customer choose how often and by which method the plan is paid. The offers come from
 * the plans in the draft, without those that this customer can't pay. The current terms are worked
 * out again on each render, from the draft if they still fit or else from a default, and the draft
 * changes when the customer chooses something or continues. Prices include the dependants stored
 * by the earlier step.
 */
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { showToast } from '@/design-system/components/overlay/showToast';
import { DayPicker } from '@/journeys/day/DayPicker';
import type { FlowProps } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { OfferCards } from '../../quote/offers/OfferCards';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import type { DentalDraft } from '../draft';
import type { DentalPlan } from '../records';
import {
  canBeDebited,
  describeAccount,
  isMonthly,
  isPayable,
  PAYMENT_FORMS,
  type PaymentTerms,
  paymentOption,
  termsFor,
} from './payment';

const TITLE = 'Como você quer pagar?';
/**
 * As text, because the offer cards identify plans by text. Without a plan this gives 'undefined',
 * which matches no numeric code, so missing terms count as not offered.
 */
const codeOf = (plan?: DentalPlan) => String(plan?.codigoItemComercializacaoLista);

/** The customer chooses the period that is paid in advance, and the payment method. */
export default function DentalPaymentScreen(props: FlowProps) {
  const quote = useQuote<DentalDraft>(props);
  const hasAccount = canBeDebited();
  // Without an account the monthly plans drop out. If the draft has no yearly plan, nothing is
  // left and the screen can only suggest another plan.
  const plans = (quote.draft.plans ?? []).filter(isPayable);
  if (plans.length === 0) {
    return (
      <QuoteScreen quote={quote} title={TITLE}>
        <Message iconName="wallet" title="Este plano só é pago por débito em conta" action={{ label: 'Escolher outro plano' }} />
      </QuoteScreen>
    );
  }

  const dependents = quote.draft.people?.dependents.length ?? 0;
  // The suggested day for the debit. On the 30th, termsFor turns it into day 1 for a monthly plan,
  // but on the 10th it stays 10.
  const today = KovUser.serverNow().getDate();
  const chosen = quote.draft.terms;
  // The customer may have changed the plan since choosing this.
  const isOffered = plans.some((plan) => codeOf(plan) === codeOf(chosen?.plan));
  // This default isn't in the draft yet. That is why continuing passes the terms explicitly: a
  // customer who accepts the suggestion without touching anything would otherwise leave without
  // terms.
  const terms = chosen && isOffered ? chosen : termsFor(plans[0], hasAccount ? 'account' : 'kovPay', today);
  const change = (changed: PaymentTerms) => quote.change({ terms: changed });

  function choosePlan(id: string) {
    const plan = plans.find((each) => codeOf(each) === id);
    if (!plan) return;
    // The message appears only on a move to another, yearly period, since choosing the same period
    // again brings no new payment methods.
    if (!isMonthly(plan) && plan.codigoModalidadePagamento !== terms.plan.codigoModalidadePagamento)
      showToast({ message: 'Nos planos anuais você pode pagar com Pix.', duration: 3000 });
    // The payment method is carried over, while the day starts again from today. For a monthly
    // plan termsFor always sets the method to debit.
    change(termsFor(plan, terms.form, today));
  }

  const account = { id: 'account', label: PAYMENT_FORMS.account.nomeFormaPagamento, description: `Da ${describeAccount()}` };
  const kovPay = {
    id: 'kovPay',
    label: PAYMENT_FORMS.kovPay.nomeFormaPagamento,
    description: 'Pix ou cartão, logo depois de contratar',
  };
  return (
    <QuoteScreen quote={quote} title={TITLE} next={{ onPress: () => quote.next({ terms }) }}>
      <OfferCards
        offers={plans.map((plan) => paymentOption(plan, dependents))}
        selectedId={codeOf(terms.plan)}
        onSelect={choosePlan}
      />
      {isMonthly(terms.plan) ? (
        <>
          <Note>{`As parcelas saem da ${describeAccount()}.`}</Note>
          <DayPicker label="Dia do débito" value={terms.day} onChange={(day) => change({ ...terms, day })} />
        </>
      ) : (
        <RadioButtonGroup
          label="Forma de pagamento"
          options={hasAccount ? [account, kovPay] : [kovPay]}
          selectedId={terms.form}
          onSelect={(form) => change({ ...terms, form: form as PaymentTerms['form'] })}
        />
      )}
    </QuoteScreen>
  );
}
