/*
 * Answers receipt requests from the sandbox's purchases, and finds purchases for the instalment
 * answers too. `purchaseOf` needs both the approval code and the day to match, and searches all
 * cards of the customer, so its callers needn't know which card has paid. The dispute flag on the
 * receipt follows from `isContestable`.
 */
import { DateUtil } from '@/core/date';
import { flag } from '@/core/text';
import { ANY, answer, type Card, type Customer, type Purchase, paidWith, reais, refuse } from '@/sandbox';
import { approvalOf } from '../invoices/model/records/sandbox';
import { plasticOf } from '../store/sandbox';
import { requestTransactionReceipt } from './operations';
import { DISPUTABLE_DAYS } from './receipt';

/** `day` is the day of the purchase, written in `format`. */
export function purchaseOf({ cards }: Customer, approval: string, day: string, format = 'DD.MM.YYYY') {
  for (const card of cards) {
    // The day is compared as text, so `format` must be the one in which the request writes it.
    const purchase = card.purchases.find((each) => approvalOf(each) === approval && DateUtil.format(each.date, format) === day);
    if (purchase) return { card, purchase };
  }
  // Callers can rely on getting a purchase, because a failed search ends the request with 422.
  throw refuse(422, 'Compra não encontrada');
}

/** The bank's own charges can't be disputed. */
export const isContestable = ({ date, amount, reference, contestation }: Purchase, now: Date) =>
  amount > 0 && !reference && !contestation && +now - +date < DISPUTABLE_DAYS * 86_400_000;

/**
 * The main card has no text, so its receipts leave out the way of payment.
 */
const ways: Record<Card['kind'], string | undefined> = {
  main: undefined,
  virtual: 'Cartão virtual',
  bracelet: 'Pulseira',
  additional: 'Cartão adicional',
};

export const answers = [
  answer(
    requestTransactionReceipt,
    ({ customer, bank, body }) => {
      // Receipt requests write the day without separators, such as "03052026".
      const { card, purchase } = purchaseOf(customer, body.codigoAutorizacaoTransacao, body.dataTransacao, 'DDMMYYYY');
      const { description, amount, contestation } = purchase;
      // The number in the request may differ from that of the card that paid. It then has to pass
      // `plasticOf`, whose result isn't needed.
      const plastic = paidWith(card, purchase);
      // The virtual card may have been deleted since.
      if (plastic.number !== body.numeroPlasticoTransacao) plasticOf(customer, body.numeroPlasticoTransacao);
      return {
        textoHistoricoTransacao: description,
        valorTransacao: reais(amount),
        textoFormaPagamento: ways[plastic.kind],
        indicadorContestarCompras: flag(isContestable(purchase, bank.clock.now())),
        numeroProtocolo: contestation?.protocol,
      };
    },
    { fields: { numeroPlasticoTransacao: ANY, horaTransacao: ANY, codigoTipoTransacao: 2 } },
  ),
];
