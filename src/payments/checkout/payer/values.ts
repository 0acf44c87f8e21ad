/*
 * Turns the bank's price and payment records into what the payer's screens show and what the
 * checkout's caller receives. The bank's amounts arrive in reais; sums are done in cents through
 * Money. Means collects what is known about how the payment was made, and both checkoutPaymentOf
 * and successOf combine it with the payment, the former for display and the latter for the caller.
 */
import { type Cents, inReais, Money, writeMoney } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import { type Detail, fact } from '@/journeys/pages/fact';
import type { CardPlan, PaymentSource } from '@/journeys/source';
import { type CheckoutCard, cardSource } from '../cards/card';
import type { Payment } from '../shared/payment-state';
import type { PaymentSuccess } from './entry';
import type { Price, SolicitationValues } from './operations';

/** Undefined if the bank hasn't sent the amount. */
export const writeAmount = ({ valorPagamento }: Payment) => (valorPagamento === undefined ? undefined : inReais(valorPagamento));

/** The charge's own amount and what changes it, or nothing if the payer pays just that. */
export function breakdown(price: Price): Detail[] {
  // Signs are dropped here, so a reduction counts the same whether it arrives as 10 or -10; the
  // minus sign is put back as text below.
  const [less, more] = [
    [price.valorDescontoCalculado, price.valorAbatimentoCalculado],
    [price.valorJuroCalculado, price.valorMultaCalculado],
  ].map((amounts) => amounts.map((reais) => Money.abs(Money.cents(reais))));
  const lines: [label: string, value: Cents, sign?: string][] = [
    ['Desconto', less[0], '− '],
    ['Abatimento', less[1], '− '],
    ['Juros', more[0]],
    ['Multa', more[1]],
  ];
  // A value of zero yields no line.
  const changes = lines.flatMap(([label, value, sign = '']) => (value ? { label, value: sign + writeMoney(value) } : []));
  // Works back from the final amount: 95 to pay after a discount of 10 and interest of 5 gives 95
  // + 10 - 5 = 100.
  const charged = Money.minus(Money.sum([Money.cents(price.valorFimCalculado), ...less]), Money.sum(more));
  // The card fee is not among the changes, so a fee alone does not bring up the charge's own
  // amount.
  return [
    ...fact('Valor da cobrança', changes.length > 0 && price.valorFimCalculado > 0 && writeMoney(charged)),
    ...changes,
    ...fact('Tarifa do cartão', Boolean(price.valorTarifaCartao) && inReais(price.valorTarifaCartao)),
  ];
}

export const plansOf = ({ listaParcelamento = [], valorFimCalculado, valorTarifaCartao = 0 }: SolicitationValues): CardPlan[] =>
  listaParcelamento.map(({ quantidadeParcelas: count, valorParcela }) => {
    const each = Money.cents(valorParcela);
    // The total follows from the instalment: 3 x 28,18 is 84,54, and with 80,00 charged and a card
    // fee of 2,00 the plan's own fee is 2,54.
    const total = Money.times(each, count);
    return {
      count,
      each,
      total,
      fee: Money.minus(total, Money.sum([Money.cents(valorFimCalculado), Money.cents(valorTarifaCartao)])),
    };
  });

/** How the payment was made, as far as it is known. */
export interface Means {
  values?: Price;
  card?: CheckoutCard;
  account?: PaymentSource;
  /**
   * Shown by checkoutPaymentOf, but not passed on by successOf.
   */
  plan?: CardPlan;
  /** The instalments of a loan, as on its button: "3 x de R$ 28,18". */
  instalments?: string;
}

/** What is paid. The confirmation and the result show the same. */
export const checkoutPaymentOf = (
  { valorPagamento, nomeRecebedor }: Pick<Payment, 'valorPagamento' | 'nomeRecebedor'>,
  { card, account, plan }: Means,
): Movement => ({
  does: 'pay',
  amount: Money.cents(valorPagamento),
  payee: nomeRecebedor,
  source: card ? cardSource(card) : account,
  plan,
});

/**
 * Amounts stay in reais here, unlike in checkoutPaymentOf. If the payment has no amount, the
 * calculated final amount stands in, and without values the amount fields may be undefined. The
 * card and the account become lists of one entry or none.
 */
export const successOf = (payment: Payment, { values, card, account }: Means): PaymentSuccess => ({
  successPayment: true,
  paymentUniqueNumber: payment.numeroPagamento,
  paymentType: payment.codigoTipoPagamento,
  creditCard: card
    ? [{ cardLastDigits: card.lastDigits, cardMaskedNumber: card.numeroPlasticoMascarado, cardFlag: card.nomeBandeiraPlastico }]
    : [],
  account: account ? [{ accountType: account.kind, variation: account.variation }] : [],
  payment: [
    {
      amountPaid: payment.valorPagamento ?? values?.valorFimCalculado,
      discountValue: values?.valorDescontoCalculado,
      rebateValue: values?.valorAbatimentoCalculado,
      interestValue: values?.valorJuroCalculado,
      ticketValue: values?.valorMultaCalculado,
    },
  ],
});
