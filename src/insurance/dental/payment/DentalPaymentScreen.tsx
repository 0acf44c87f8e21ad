import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { showToast } from '@/design-system/components/overlay/showToast';
import { DayPicker } from '@/journeys/day/DayPicker';
import type { FlowProps } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { OfferCards } from '../../quote/offers/OfferCards';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import type { DentalDraft } from '../draft';
import { describeAccount, isMonthly, PAYMENT_FORMS, type PaymentTerms, paymentOption, termsFor } from './payment';

/** For how long the customer pays at once, and by what. */
export default function DentalPaymentScreen(props: FlowProps) {
  const quote = useQuote<DentalDraft>(props);
  const { plans = [], people } = quote.draft;
  const dependents = people?.dependents.length ?? 0;
  const terms = quote.draft.terms ?? termsFor(plans[0], 'account', KovUser.serverNow().getDate());
  const change = (changed: PaymentTerms) => quote.change({ terms: changed });

  function choosePlan(id: string) {
    const plan = plans.find(({ codigoItemComercializacaoLista }) => String(codigoItemComercializacaoLista) === id);
    if (!plan) return;
    if (!isMonthly(plan) && plan.codigoModalidadePagamento !== terms.plan.codigoModalidadePagamento)
      showToast({ message: 'Nos planos anuais você pode pagar com Pix.', duration: 3000 });
    change(termsFor(plan, terms.form, KovUser.serverNow().getDate()));
  }

  const forms = Object.entries(PAYMENT_FORMS).map(([id, { nomeFormaPagamento }]) => ({
    id,
    label: nomeFormaPagamento,
    description: id === 'account' ? `Da ${describeAccount()}` : 'Você paga logo depois de contratar',
  }));
  return (
    <QuoteScreen quote={quote} title="Como você quer pagar?" next={{ onPress: () => quote.next({ terms }) }}>
      <OfferCards
        offers={plans.map((plan) => paymentOption(plan, dependents))}
        selectedId={String(terms.plan.codigoItemComercializacaoLista)}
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
          options={forms}
          selectedId={terms.form}
          onSelect={(form) => change({ ...terms, form: form as PaymentTerms['form'] })}
        />
      )}
    </QuoteScreen>
  );
}
