/*
 * Defines the protection sale for the shared quote flow: its steps, its payment options and how it
 * is hired. The parts communicate through one draft, which gains a plan, then answers, then a
 * payment. Hiring reads all three back and joins them into a single order.
 */
import { Money } from '@/core/text';
import { matchesText } from '@/design-system/search/matchesText';
import { amongPolicies } from '../central/amongPolicies';
import { defineQuote, mustHave } from '../quote/quote';
import { openHelpDocument } from './documents';
import { includeInsuranceContract } from './operations';
import { loadPaymentOptions, writePayment } from './payment';
import { documentCodesOf, getMonthValueInfo, getSelectedPlan, type ProtectionDraft, planId, planKeyOf } from './plans';
import { planPages, propertyPages, writeAnswers } from './questions';

/**
 * For use after the first step, when the draft must already hold a plan.
 */
const planOf = ({ plan }: ProtectionDraft) => mustHave(plan, 'the plan');

/**
 * The questions step depends on planId: switching from the family plan to the driver's changes it
 * from "2102 2" to "2101 1".
 */
export const protectionSale = defineQuote<ProtectionDraft>({
  title: 'Plano de proteção',
  steps: [
    { name: 'ProtectionPlansScreen', heading: 'Planos' },
    { name: 'ProtectionQuestionsScreen', number: 1, questions: planPages, dependsOn: ({ plan }) => plan && planId(plan) },
    {
      name: 'ProtectionPropertyScreen',
      heading: 'Imóvel',
      number: 2,
      questions: propertyPages,
      // writeAnswers tests the same flag before it adds the property to the order.
      applies: (draft) => planOf(draft).isForFamily,
    },
    { name: 'ProtectionPaymentScreen', heading: 'Pagamento', number: 3 },
    { name: 'ProtectionConfirmationScreen', heading: 'Confirmação', number: 4 },
  ],
  payment: loadPaymentOptions,
  hiring: {
    // The payment row leads back to its step, so the choice can still be changed from the summary.
    async summary(draft, goTo) {
      const plan = planOf(draft);
      const { title, subtitle } = getSelectedPlan(plan);
      const { method, source } = mustHave(draft.payment, 'payment');
      return [
        { rows: [{ label: title, description: subtitle }, ...getMonthValueInfo(plan)] },
        {
          title: 'Pagamento',
          rows: [{ label: method.name, description: source.label, onPress: () => goTo('ProtectionPaymentScreen') }],
        },
      ];
    },
    openConditions: (navigation, draft) =>
      void openHelpDocument(documentCodesOf(planOf(draft)).terms, 'Condições.pdf', navigation),
    // The amount is what is paid per month, not the sum of the instalments.
    action: (draft) => ({ does: 'hire', amount: { monthly: Money.cents(planOf(draft).monthValue) } }),
    trace: (draft) => amongPolicies('protecao', ({ title }) => matchesText(planOf(draft).name, title)),
    // The three parts fill different fields of the order, so the order of the spreads doesn't
    // matter. The password travels as a separate argument.
    send: (draft, password) =>
      includeInsuranceContract({ ...planKeyOf(planOf(draft)), ...writeAnswers(draft), ...writePayment(draft) }, password),
    result: 'ProtectionHiredScreen',
  },
});
