import { Money, withoutCheckDigit, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { writeToday } from '../../kit/texts';
import { DENTAL } from '../constants';
import type { DentalPlan, Quotation } from '../records';

export const PAYMENT_FORMS = {
  account: { codigoFormaPagamento: 1, nomeFormaPagamento: 'Débito em conta' },
  /** The bank's payment service, for Pix and cards. */
  kovPay: { codigoFormaPagamento: 15, nomeFormaPagamento: 'Kov Pay' },
};

/** The chosen plan, payment method and day of the month. */
export interface PaymentTerms {
  plan: DentalPlan;
  form: keyof typeof PAYMENT_FORMS;
  day: number;
}

const { MONTHLY, BIANNUAL } = DENTAL.PAYMENT_PERIODS;
export const isMonthly = ({ codigoModalidadePagamento }: DentalPlan) => codigoModalidadePagamento === MONTHLY;

/** For the main insured person and the dependants. */
export const priceFor = ({ valorPremioDesconto }: DentalPlan, dependents: number) =>
  Money.times(Money.cents(valorPremioDesconto), dependents + 1);

export function paymentOption(plan: DentalPlan, dependents: number) {
  const starts = isMonthly(plan) ? 'Em 12 parcelas' : 'Comece a usar amanhã';
  return {
    id: String(plan.codigoItemComercializacaoLista),
    label: plan.textoModalidadePagamento,
    value: writeMoney(priceFor(plan, dependents)),
    description: plan.codigoModalidadePagamento === BIANNUAL ? `${starts} · 2 meses grátis` : starts,
  };
}

/** Monthly plans are always debited, and some months don't have days 29 to 31. */
export const termsFor = (plan: DentalPlan, form: PaymentTerms['form'], day: number): PaymentTerms =>
  isMonthly(plan) ? { plan, form: 'account', day: day <= 28 ? day : 1 } : { plan, form, day };

/** Customers without an account at this bank can't pay by debit, so they have to pay for at least a year in advance. */
export const canBeDebited = () => Boolean(KovUser.account?.accountPF?.number);
export const isPayable = (plan: DentalPlan) => canBeDebited() || !isMonthly(plan);

/** "agência 1234-5, conta 45678-9" */
export const describeAccount = () => `agência ${KovUser.agencia}, conta ${KovUser.conta}`;

export function withPayment(quotation: Quotation, { plan, form, day }: PaymentTerms): Quotation {
  const branch = Number(withoutCheckDigit(KovUser.agencia));
  const { codigoFormaPagamento, nomeFormaPagamento } = PAYMENT_FORMS[form];
  return {
    ...quotation,
    codigoDependenciaDebito: branch,
    codigoDependenciaContratante: branch,
    numeroContaCorrenteDebito: Number(KovUser.account?.accountPF?.number ?? 0),
    codigoFormaPagamentoCotacao: codigoFormaPagamento,
    textoFormaPagamentoCotacao: nomeFormaPagamento,
    diaDebitoCotacao: day,
    codigoItemComercializacaoCotacao: plan.codigoItemComercializacaoLista,
    textoItemComercializacaoCotacao: plan.textoItemComercializacaoLista,
    codigoModalidadePagamentoCotacao: plan.codigoModalidadePagamento,
    valorPremio: plan.valorPremioDesconto,
    dataCotacao: writeToday(),
  };
}
