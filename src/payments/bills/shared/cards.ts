import { inOrder } from '@/core/request';
import { type Cents, Money } from '@/core/text';
import { BALANCE_TYPES, type CardPlan, type PaymentSource, type SourceCard } from '@/journeys/source';
import { type CreditCard, simulateParcels } from './operations';

const cardSource = ({
  identificadorCartao,
  nomeCartao,
  nomeBandeira,
  numeroCartao = '',
  limiteDisponivel,
}: CreditCard): PaymentSource => ({
  kind: BALANCE_TYPES.CARTAO_CREDITO,
  name: nomeCartao,
  limitLeft: limiteDisponivel ? Money.cents(limiteDisponivel) : undefined,
  card: { id: identificadorCartao, ending: String(numeroCartao).slice(-4), brand: nomeBandeira },
});

/** Without its identifier, a card can't be named in the order, so the account would pay. */
export const cardSources = (cards: CreditCard[] = []): PaymentSource[] =>
  cards.filter(({ identificadorCartao }) => identificadorCartao).map(cardSource);

export interface BillPlan extends CardPlan {
  taxaJurosMensal?: string;
  txCetAno?: string;
}

/** The instalment plans of a card, shortest first. `amount` is in cents. */
export async function findPlans({ id, amount }: Pick<SourceCard, 'id'> & { amount: Cents }): Promise<BillPlan[]> {
  const parcels = await simulateParcels({ identificadorCartao: id, valor: Money.format(amount) });
  return inOrder(parcels, 'numParcela').map(({ numParcela, vlrParcela, vlrTaxa, vlrTotal, ...rates }) => ({
    ...rates,
    count: numParcela,
    each: Money.cents(vlrParcela),
    fee: Money.cents(vlrTaxa),
    total: Money.cents(vlrTotal),
  }));
}
