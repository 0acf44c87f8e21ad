/*
 * Works out how the insurance can be paid: by debit from the customer's own account or with a card
 * that the insurer lists. Both sources go through whatPays, and its failure is handed on to the
 * caller along with the methods.
 */
import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { writeToday } from '../kit/texts';
import { ownAccount, type PaymentOptions, whatPays } from '../quote/payment/payment';
import { listFormCreditPayment } from './operations';
import { type ItemsCard, PRODUCT, SOLD_HERE } from './records';

export const PAYMENT_CODES = { account: 1, card: 2 };

const cardSource = (item: ItemsCard) => ({ label: `${item.numeroPlasticoMascara} ${item.textoBandeira}`, item });

async function listCards() {
  const asked = {
    ...PRODUCT,
    codigoCliente: KovUser.mci,
    codigoCanalVenda: SOLD_HERE.codigoCanalVenda,
    dataSolicitacao: writeToday(),
  };
  const { quantidadeCartao, listaCartao = [] } = await listFormCreditPayment(asked);
  // A count of 0 or no count at all means no cards, even if a list is present.
  return quantidadeCartao ? listaCartao.map(cardSource) : [];
}

export async function loadItemsPayment({ monthly }: { monthly: number }): Promise<PaymentOptions> {
  // The account is known at once and is wrapped in a promise to stand beside the card request. A
  // source without a result becomes an empty list, so its method is still returned.
  const { account = [], card = [], failure } = await whatPays({ account: Promise.resolve(ownAccount()), card: listCards() });
  return {
    methods: [
      { code: PAYMENT_CODES.account, name: 'Débito em conta', kind: 'account', sources: account, asksDay: true },
      { code: PAYMENT_CODES.card, name: 'Cartão de crédito', kind: 'card', sources: card },
    ],
    failure,
    plans: () => [{ id: 'M', label: `12x ${inReais(monthly)}`, payments: Array(12).fill(Money.cents(monthly)), item: undefined }],
  };
}
