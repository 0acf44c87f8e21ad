/*
 * Defines the order of the repayment screens and the way into them. Each step's condition is
 * tested against the draft, which picks one of two entry screens before the shared payment steps.
 */
import type { Navigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import { trackingOf } from '../shared/events';
import { type Beginning, isLinear, newRepayment, type Repayment } from './draft';

/** For steps that open only if the customer chooses them. */
const chosen = () => false;

/**
 * A "linear" draft goes through NewInstallmentValue, any other through AdvanceInstallmentsScreen.
 * LoanPaid isn't a step, because it is opened by finishing the flow.
 */
const steps: Step<Repayment>[] = [
  { name: 'PaymentSlip', applies: chosen },
  { name: 'ListBillToPay', applies: chosen },
  { name: 'AdvanceInstallmentsScreen', applies: (draft) => !isLinear(draft) },
  { name: 'NewInstallmentValue', applies: isLinear },
  { name: 'PaymentSelection' },
  { name: 'PaymentConfirmation' },
  { name: 'LoanSlipSummary', applies: chosen },
];

export const repaymentFlow = defineFlow<Repayment>({ steps, tracking: ({ codeLine }) => trackingOf(codeLine) });

export const beginRepayment = (known: Beginning, navigation: Navigation) => repaymentFlow.begin(newRepayment(known), navigation);
