import { type Cents, Money } from '@/core/text';
import { BALANCE_TYPES, type CardPlan, type PaymentSource, type SourceCard } from '@/journeys/source';
import { type CreditCard, simulateParcels } from './operations';

const cardSource = ({
  identificadorCartao,
  nomeCartao,
  nomeBandeira,
  numeroCartao,
  limiteDisponivel,
}: CreditCard): PaymentSource => ({
  kind: BALANCE_TYPES.CARTAO_CREDITO,
  name: nomeCartao,
  limitLeft: Money.cents(limiteDisponivel),
  card: { id: identificadorCartao, ending: numeroCartao.slice(-4), brand: nomeBandeira },
});

export const cardSources = (cards: CreditCard[] = []): PaymentSource[] => cards.map(cardSource);

export interface BillPlan extends CardPlan {
  taxaJurosMensal?: string;
  txCetAno?: string;
}

/** The instalment plans of a card. `amount` is in cents. */
export async function findPlans({ id, amount }: Pick<SourceCard, 'id'> & { amount: Cents }): Promise<BillPlan[]> {
  const parcels = await simulateParcels({ identificadorCartao: id, valor: Money.format(amount) });
  return parcels.map(({ numParcela, vlrParcela, vlrTaxa, vlrTotal, ...rates }) => ({
    ...rates,
    count: numParcela,
    each: Money.cents(vlrParcela),
    fee: Money.cents(vlrTaxa),
    total: Money.cents(vlrTotal),
  }));
}
