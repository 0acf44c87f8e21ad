/*
 * Works out from the draft's payment choice and the given options what the customer pays with, on
 * which day and in which plan. Each value builds on the one before: the source allows a suggested
 * day, method and day key the request for plans, and the loaded plans yield the selected one. The
 * choice itself lives in the quote's draft, so `change` writes there and the rest is derived
 * again.
 */
import { useAskedOnce } from '@/core/query';
import type { Quote } from '../quote';
import {
  type InstalmentPlan,
  type MissingPayment,
  methodId,
  type PaymentChoice,
  type PaymentOptions,
  resolvePlan,
  resolveSource,
} from './payment';

/** The suggested day depends on the account, and the plans depend on method and day. Both reload when these change. */
export function usePayment(quote: Quote, options: PaymentOptions = { methods: [], plans: () => [] }) {
  const choice = quote.draft.paymentChoice ?? {};
  const { method, source, standIn, fallback } = resolveSource(options, choice);
  const id = method ? methodId(method) : '';

  const suggests = Boolean(options.suggestDay && method?.asksDay && method.kind === 'account' && source);
  const suggestion = useAskedOnce(async () => (source && (await options.suggestDay?.(source))) || null, {
    of: source?.label,
    enabled: suggests,
  });
  // If no day can be suggested, the customer simply chooses one, so errors are ignored.
  const suggestedDay = (suggests && suggestion.data) || undefined;
  const day = method?.asksDay ? (choice.day ?? suggestedDay ?? options.firstDay) : undefined;

  // Waits for the suggestion, or plans would be requested for `firstDay` and then again for the
  // suggested day.
  const plans = useAskedOnce(async () => (method ? options.plans(method, day) : []), {
    of: [id, day],
    enabled: Boolean(source) && !suggestion.isLoading,
  });
  const plan = method && plans.data && resolvePlan(options, plans.data, choice.plans?.[method.code]);

  function findMissing(): MissingPayment | undefined {
    if (!source) return 'source';
    if (!plans.data) return 'plans';
    if (!plan) return 'plan';
    if (method?.asksDay && !day) return 'day';
  }

  const change = (changes: PaymentChoice) => quote.change({ paymentChoice: { ...choice, ...changes } });
  // Kept by method code, so a plan chosen for one method survives a switch to another.
  const choosePlan = (chosen: InstalmentPlan) => method && change({ plans: { ...choice.plans, [method.code]: chosen } });
  return { method, source, standIn, fallback, day, suggestedDay, plans, plan, missing: findMissing(), change, choosePlan };
}

export type PaymentState = ReturnType<typeof usePayment>;
