/*
 * Answers requestTimeline from the sandbox customer's own records. Purchases, payments, credits
 * and shipments are brought into one shape, limited to the last 90 days, sorted newest first and
 * then interleaved with month headers, as the app's sectionsOf expects.
 */
import { DateUtil } from '@/core/date';
import { ANY, answer, reais } from '@/sandbox';
import { requestTimeline, type TimelineItem } from '../invoices/model/operations';
import { pricedOf } from '../invoices/model/records/sandbox';
import { cardOfAccount } from '../store/sandbox';

const DAYS = 90;
const moved = (date: Date, textoTituloTransacao: string, amount: number) => ({
  date,
  tipo: 'FINANCIAL',
  textoTituloTransacao,
  valorTransacaoReal: reais(amount),
});

export const answers = [
  answer(
    requestTimeline,
    ({ customer, bank, body }) => {
      const card = cardOfAccount(customer, body.numeroContaCartao);
      const since = DateUtil.addDays(bank.clock.now(), -DAYS);
      // Payments and credits are negated, which the app shows as credit. For purchases, pricedOf
      // is spread last, so its fields win over those of moved. Shipments are matched by identity,
      // so card must be the customer's own object.
      const events = [
        ...card.purchases.map((purchase) => ({
          ...moved(purchase.date, purchase.description, purchase.amount),
          ...pricedOf(purchase),
        })),
        ...card.payments.map(({ date, amount, plan }) => moved(date, plan ? 'Fatura parcelada' : 'Pagamento da fatura', -amount)),
        ...card.credits.map(({ date, description, amount }) => moved(date, description, -amount)),
        ...customer.shipments
          .filter((shipment) => shipment.card === card)
          .map(({ ordered: date, plastic }) => ({
            date,
            tipo: 'ISSUED_CREDIT_CARD',
            textoTituloTransacao: `Cartão final ${plastic.ending} emitido`,
          })),
      ]
        .filter(({ date }) => date >= since)
        .sort((one, other) => other.date.getTime() - one.date.getTime());
      // Needs the sorted order, as a header is added wherever the month differs from the previous
      // event's. Events of 20 May, 10 May and 20 April give a header, two items, a header and one
      // item.
      const listaItem = events.flatMap(({ date, ...event }, index): TimelineItem[] => {
        const item = {
          ...event,
          dataDiaTransacao: date.getDate(),
          dataMesTransacao: date.getMonth() + 1,
        };
        const month = DateUtil.getMonthWithYear(date);
        const beginsMonth = index === 0 || DateUtil.getMonthWithYear(events[index - 1].date) !== month;
        return beginsMonth ? [{ tipo: 'HEADER', mesString: month }, item] : [item];
      });
      return { listaItem };
    },
    { fields: { numeroContaCartao: ANY } },
  ),
];
