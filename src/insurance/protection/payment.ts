/*
 * Turns the insurer's payment forms into the methods offered to the customer, and the customer's
 * choice back into fields of the order. The draft needs a plan before options can be loaded, and a
 * payment before it can be written.
 */
import { inReais, Money } from '@/core/text';
import {
  accountInUse,
  maskCreditCard,
  type PaymentMethod,
  type PaymentOptions,
  type PremiumSource,
  premiumSources,
  whatPays,
} from '../quote/payment/payment';
import { mustHave } from '../quote/quote';
import { getCreditCardsList, getDebitAccountsList, getPaymentOptionsList } from './operations';
import { type ProtectionDraft, planKeyOf } from './plans';
import type { ProtectionOrder } from './records';

interface Kind extends Pick<PaymentMethod, 'name' | 'kind'> {
  load(): Promise<PremiumSource[]>;
}

/** The payment method for each of the insurer's codes. Others aren't offered. */
const KINDS: Record<number, Kind | undefined> = {
  1: {
    name: 'Débito em conta',
    kind: 'account',
    // The account in use stands in only when the list is absent; an empty list stays empty.
    load: async () => premiumSources((await getDebitAccountsList()).listaConta ?? accountInUse()),
  },
  2: {
    name: 'Cartão de crédito',
    kind: 'card',
    // The label is masked, but item keeps the full number, which writePayment sends.
    load: async () =>
      ((await getCreditCardsList()).listaCartao ?? []).map((item) => ({ label: maskCreditCard(item.numeroPlastico), item })),
  },
};

export async function loadPaymentOptions(draft: ProtectionDraft): Promise<PaymentOptions> {
  const plan = mustHave(draft.plan, 'the plan');
  const forms = await getPaymentOptionsList(planKeyOf(plan));
  // Codes without an entry in KINDS drop out here, so their sources are never requested.
  const offered = forms.flatMap(({ listaCodigoFormaPagamento: code }) => {
    const found = KINDS[code];
    return found ? [{ code, ...found }] : [];
  });
  // The loads all start before any is awaited. Keying by kind works because no two entries of
  // KINDS share one.
  const sources = await whatPays(Object.fromEntries(offered.map(({ kind, load }) => [kind, load()])));
  // load is taken out of the method, and a kind without sources gets an empty list.
  const methods = offered.map(({ load: _, ...method }) => ({ ...method, sources: sources[method.kind] ?? [] }));
  // The label and the payments come from the same two fields: 12 months give "12x" and an array of
  // twelve equal amounts.
  const monthly = {
    id: 'M',
    label: `${plan.numberOfMonths}x ${inReais(plan.monthValue)}`,
    payments: Array(plan.numberOfMonths).fill(Money.cents(plan.monthValue)),
    item: undefined,
  };
  return { methods, failure: sources.failure, plans: () => [monthly] };
}

/**
 * The source's item decides which number is filled in: a card has no mtNrCc, so numeroConta stays
 * undefined.
 */
export function writePayment({
  payment,
}: ProtectionDraft): Pick<ProtectionOrder, 'codigoFormaPagamento' | 'numeroConta' | 'numeroPlastico'> {
  const { method, source } = mustHave(payment, 'payment');
  return {
    codigoFormaPagamento: method.code,
    numeroConta: source.item.mtNrCc,
    numeroPlastico: source.item.numeroPlastico,
  };
}
