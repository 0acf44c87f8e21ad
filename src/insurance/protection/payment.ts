import { inReais, Money } from '@/core/text';
import type { PaymentMethod, PaymentOptions } from '../quote/payment/payment';
import { accountSource, maskCreditCard } from '../quote/payment/sources';
import { rowOf } from '../quote/product';
import { getCreditCardsList, getDebitAccountsList, getPaymentOptionsList } from './operations';
import { type ProtectionDraft, planKeyOf } from './plans';
import type { ProtectionOrder } from './records';

/** The payment method for each of the insurer's codes. Others aren't offered. */
const KINDS: Record<number, () => Promise<Pick<PaymentMethod, 'name' | 'kind' | 'sources'>>> = {
  1: async () => ({
    name: 'Débito em conta',
    kind: 'account',
    sources: ((await getDebitAccountsList()).listaConta ?? []).map(accountSource),
  }),
  2: async () => ({
    name: 'Cartão de crédito',
    kind: 'card',
    sources: ((await getCreditCardsList()).listaCartao ?? []).map((item) => ({
      label: maskCreditCard(item.numeroPlastico),
      item,
    })),
  }),
};

export async function loadPaymentOptions(draft: ProtectionDraft): Promise<PaymentOptions> {
  const plan = rowOf(draft.plan, 'the plan');
  const forms = await getPaymentOptionsList(planKeyOf(plan));
  const methods = await Promise.all(
    forms.map(async ({ listaCodigoFormaPagamento: code }) => {
      const found = await KINDS[code]?.();
      return found ? [{ code, ...found }] : [];
    }),
  );
  const monthly = {
    id: 'M',
    label: `${plan.numberOfMonths}x ${inReais(plan.monthValue)}`,
    payments: Array(plan.numberOfMonths).fill(Money.cents(plan.monthValue)),
    item: undefined,
  };
  return { methods: methods.flat(), plans: () => [monthly] };
}

export function writePayment({
  payment,
}: ProtectionDraft): Pick<ProtectionOrder, 'codigoFormaPagamento' | 'numeroConta' | 'numeroPlastico'> {
  const { method, source } = rowOf(payment, 'payment');
  return {
    codigoFormaPagamento: method.code,
    numeroConta: source.item.mtNrCc,
    numeroPlastico: source.item.numeroPlastico,
  };
}
