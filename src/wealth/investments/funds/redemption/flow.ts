import { Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import type { FundDetail, FundRequest } from '../operations';

export interface Redemption {
  fund: FundDetail;
  /** The order as checked by the bank, and at the end as carried out. */
  request?: FundRequest;
}

export const movementOf = ({ fund, request }: Redemption): Movement => ({
  does: 'redeem',
  amount: Money.cents(request?.valor ?? 0),
  payee: fund.nomeReduzidoFundo,
});

export const redemptionFlow = defineFlow<Redemption>({ steps: [{ name: 'RedemptionFund' }, { name: 'RedemptionConfirmation' }] });
