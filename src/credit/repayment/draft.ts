import { DateUtil, daysLate, withSlashes } from '@/core/date';
import { type Cents, Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Movement } from '@/journeys/movement/movement';
import { type Detail, fact } from '@/journeys/pages/Details';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { convertNumberOperation } from '../shared/format';
import {
  type Amortization,
  type AmortizationOption,
  type LoanSlip,
  type Parcel,
  PaymentMeans,
  type PaymentReceipt,
} from './operations';

/** The early payment that the customer is putting together. Amounts are in cents, dates are "DD.MM.YYYY". */
export interface Repayment {
  /** The bank's id for this payment. */
  id: string;
  numberOperation: string;
  codeLine: number;
  /** "parcel" reduces the number of instalments, "linear" their amount. */
  paymentTypeIndicator: 'parcel' | 'linear';
  /** How many instalments can be selected, counted from the top. Defaults to all. */
  parcelasPagaveis?: number;
  allowsLastFirst?: boolean;

  codeOrder: 'A' | 'D' | 'L';
  /** The instalments to pay, earliest first. */
  parcels: Parcel[];
  amount: Cents;
  /** The number of unpaid instalments before the payment. */
  parcelsToPay: number;
  /** The due date of the first instalment left after the payment. */
  nextParcelDate?: string;
  originalParcelValue?: string;
  newParcelValue?: string;

  isPoupador?: boolean;
  slip?: LoanSlip;
  receipt?: PaymentReceipt;
}

export type Beginning = Pick<Repayment, 'numberOperation' | 'codeLine'> & Partial<Repayment>;

let begun = 0;

export const newRepayment = (known: Beginning): Repayment => ({
  id: `${known.numberOperation}-${Date.now()}-${++begun}`,
  paymentTypeIndicator: 'parcel',
  codeOrder: known.paymentTypeIndicator === 'linear' ? 'L' : 'A',
  parcels: [],
  amount: 0,
  parcelsToPay: 0,
  ...known,
});

export const repaymentOf = ({ amount, numberOperation, isPoupador }: Repayment): Movement => ({
  does: 'pay',
  amount,
  payee: `o empréstimo ${convertNumberOperation(numberOperation)}`,
  source: isPoupador ? undefined : CURRENT_ACCOUNT,
});

export const isLinear = (draft: Repayment) => draft.paymentTypeIndicator === 'linear';
export const keyOf = ({ numberOperation }: Pick<Repayment, 'numberOperation'>) => ({ numeroContratoOperacao: numberOperation });

export const amortizationOf = (draft: Repayment): Amortization => ({
  ...keyOf(draft),
  codigoOrdem: draft.codeOrder,
  listaNumeroParcela: draft.parcels.map(({ numeroParcela }) => numeroParcela),
  valorAmortizacao: Money.reais(draft.amount),
});

/** The checkout only accepts payments for whole instalments. */
export const meansFor = (draft: Repayment, options: AmortizationOption[] = []) =>
  options.filter(({ codigoTipoAmortizacao }) => !isLinear(draft) || codigoTipoAmortizacao !== PaymentMeans.CHECKOUT);

/** The instalments in the order of selection, each with the running total. */
export function accumulated({ parcels, codeOrder }: Pick<Repayment, 'parcels' | 'codeOrder'>) {
  let sum: Cents = 0;
  return (codeOrder === 'D' ? [...parcels].reverse() : parcels).map((parcel) => {
    sum = Money.sum([sum, Money.cents(parcel.valorParcelaAtualizado)]);
    return { ...parcel, valorAcumuladoParcela: Money.decimal(sum) };
  });
}

/** How many of the instalments are due already. */
const countDue = ({ parcels }: Repayment, today: Date) =>
  parcels.filter(({ dataVencimentoParcela: due }) => due && DateUtil.newDate(due) <= today).length;

export const amountLabel = (draft: Repayment, today = KovUser.serverNow()) =>
  countDue(draft, today) > 0 ? 'Valor do pagamento' : 'Valor da antecipação';

/** Describes what the payment changes about the loan. */
export function effectFigures(draft: Repayment, today = KovUser.serverNow()): Detail[] {
  const left = draft.parcelsToPay - draft.parcels.length;
  const due = countDue(draft, today);
  const early = draft.parcels.length - due;
  const next = draft.nextParcelDate;
  const isNextLate = !!next && daysLate(DateUtil.newDate(next), today) > 0;
  return [
    ...fact('Vencidas neste pagamento', due > 0 && String(due)),
    ...fact('Parcelas antecipadas', early > 0 && String(early)),
    ...fact('Valor da parcela atual', draft.originalParcelValue),
    ...fact('Novo valor da parcela', draft.newParcelValue),
    ...fact('Parcelas restantes', String(left)),
    ...fact(isNextLate ? 'Em atraso desde' : 'Próxima parcela', left > 0 && withSlashes(next)),
  ];
}

export const paymentFigures = (draft: Repayment, today = KovUser.serverNow()): Detail[] => [
  ...fact('Data do pagamento', DateUtil.format(today)),
  ...fact(amountLabel(draft, today), writeMoney(draft.amount)),
  ...effectFigures(draft, today),
];
