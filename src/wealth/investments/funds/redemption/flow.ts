import { type Cents, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import type { FundDetail, FundRequest } from '../operations';

export interface Redemption {
  fund: FundDetail;
  /** What the customer has asked for. If everything is redeemed, only the bank knows the amount to the cent. */
  amount?: Cents;
  /** The order as checked by the bank, and at the end as carried out. */
  request?: FundRequest;
}

export const movementOf = ({ fund, amount = 0, request }: Redemption): Movement => ({
  does: 'redeem',
  amount: Money.cents(request?.valor) ?? amount,
  payee: fund.nomeReduzidoFundo,
});

export const redemptionFlow = defineFlow<Redemption>({ steps: [{ name: 'RedemptionFund' }, { name: 'RedemptionConfirmation' }] });
