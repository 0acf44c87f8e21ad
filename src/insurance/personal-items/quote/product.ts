/*
 * Defines the sale of personal items as a quote in three steps, the first and last of which are
 * filled by the server's answers. References travel in the draft and go back with each request,
 * and the chosen plan is added from the answers where it is needed. The payment picked from
 * `loadPayment` becomes a text for the summary and a card identifier for the hiring.
 */
import { Money } from '@/core/text';
import { amongPolicies } from '../../central/amongPolicies';
import { hireFromPlatform } from '../../platform/price';
import { kindOf, ownAccount, type PaymentMethod, type PaymentOptions, type PremiumPayment } from '../../quote/payment/payment';
import { defineQuote, mustHave, type QuoteDraft } from '../../quote/quote';
import { CODE_FORMPAYMENT, itemsQuotes, listQuotePayments } from './operations';

/**
 * Spread first, the references can't override the answer: `plano` is the first entry of the
 * answered list, or undefined if nothing was chosen.
 */
const chosenPlan = ({ references, answers }: QuoteDraft) => ({ ...references, plano: answers?.plano?.[0] });

async function loadPayment(draft: QuoteDraft): Promise<PaymentOptions> {
  const { formasPagamento = [], valorParcela } = await listQuotePayments(chosenPlan(draft));
  // A form for which `kindOf` finds no kind becomes an empty list, so it drops out of the methods.
  const methods = formasPagamento.flatMap(({ codigoFormaPagamento: code, titulo: name, itens = [] }): PaymentMethod[] => {
    const kind = kindOf(CODE_FORMPAYMENT, code, name);
    const sources = itens.map((item) => ({ label: item.titulo, item }));
    // The order can only name a card, so the bank debits the account in use.
    return kind ? [{ code, name, kind, sources: kind === 'account' && sources.length > 0 ? ownAccount() : sources }] : [];
  });
  return {
    methods,
    plans: () => [
      { id: 'M', label: `12x ${valorParcela}`, payments: Array(12).fill(Money.cents(valorParcela)), item: undefined },
    ],
  };
}

/** Empty if the customer doesn't pay by card. */
export const cardIdOf = (payment?: PremiumPayment): string | undefined =>
  payment?.method.kind === 'card' ? payment.source.item?.id : '';

function summarize(draft: QuoteDraft) {
  const { method, source } = mustHave(draft.payment, 'payment');
  return itemsQuotes.summarize({ ...chosenPlan(draft), formaPagamento: `${method.name}: ${source.label}` });
}

export const itemsQuoteSale = defineQuote<QuoteDraft>({
  title: 'Itens pessoais',
  steps: [
    { name: 'ItemsQuoteScreen', served: ({ references = {} }) => itemsQuotes.start(references) },
    { name: 'PaymentOptionsScreen', heading: 'Pagamento' },
    { name: 'ItemsSummaryScreen', served: summarize, hires: true },
  ],
  payment: loadPayment,
  hiring: {
    action: hireFromPlatform('seguro de itens pessoais'),
    trace: () => amongPolicies('itensPessoais'),
    // Adds the card but not the plan, unlike the summary request, so the summary has to come
    // first.
    send: ({ references, payment }, password) => itemsQuotes.hire({ ...references, idCartao: cardIdOf(payment) }, password),
    result: 'SuccessScreen',
  },
});
