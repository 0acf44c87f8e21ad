import { KovError } from '@/core/errors';
import { inReais, Money } from '@/core/text';
import type { Order } from '@/journeys/order/settle';
import type { PaymentSource } from '@/journeys/source';
import { type CompanyPaid, findCompanyPayment, payCompanyTitle, validateCompanyTitle } from '../../bills/company/operations';
import { contentOf, findPayment, payTitle, requestValidateTitlePaymentData } from '../../bills/person/operations';
import { recordOf, withoutCurrency } from '../../bills/person/parameters';
import { movementOf } from './data';
import type { PricedBill } from './operations';

// Slips of DDA are paid like all others: first validated, then signed. The same limits and second signatures apply.

export type Paid = CompanyPaid;
type Validated = Record<string, string | undefined>;
type SlipOrder = Order<Paid, Validated>;

const amountOf = ({ valorPagamento }: PricedBill) => Money.format(Money.cents(valorPagamento));

/** With several slips we can't ask about each one. So duplicates and changed amounts are refused. */
function asSigned(slip: PricedBill, { duplicado, ...validated }: Validated): Validated {
  const valor = withoutCurrency(validated.valor ?? '');
  if (duplicado === '1') throw new KovError('Este boleto já estava pago ou agendado.');
  if (Money.cents(valor) !== Money.cents(slip.valorPagamento)) throw new KovError(`O valor mudou para ${inReais(valor)}.`);
  return { ...validated, valor };
}

export const personOrder = (slip: PricedBill, source: PaymentSource, senhaConta: string): SlipOrder => ({
  about: { ...movementOf([slip]), source },
  async prepare() {
    const answer = await requestValidateTitlePaymentData({
      barraCodificada: slip.codigoBarra,
      dataPagamento: slip.dataPagamento,
      valor: amountOf(slip),
      formaPagamento: source.kind,
      variacaoPoupanca1: source.variation,
      indicadorConfirmacao: 0,
    });
    return asSigned(slip, recordOf(contentOf(answer).parametros));
  },
  send: (validated) => payTitle({ ...validated, indicadorConfirmacao: 1, senhaConta }),
  lookUp: ({ identificadorPagamento = '' }) => findPayment({ identificadorPagamento }),
});

const FROM_BALANCE = '1';

export const companyOrder = (slip: PricedBill, password: string): SlipOrder => ({
  about: movementOf([slip]),
  async prepare() {
    const { codigoBarra, dataPagamento: data } = slip;
    return asSigned(slip, {
      ...(await validateCompanyTitle({ codigoBarra, data, valor: amountOf(slip), formaPagamento: FROM_BALANCE })),
    });
  },
  send: ({ timestamp = '', valor = '' }) => payCompanyTitle({ timestamp, valor }, password),
  lookUp: ({ timestamp = '' }) => findCompanyPayment({ timestamp }),
});
