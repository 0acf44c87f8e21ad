import { type Cents, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { afterTax, taxFacts } from '../../order/tax';
import type { FundDetail, FundRequest } from '../operations';

export interface Redemption {
  fund: FundDetail;
  /** What the customer has asked for. If everything is redeemed, only the bank knows the amount to the cent. */
  amount?: Cents;
  /** The order as checked by the bank, and at the end as carried out. */
  request?: FundRequest;
}

const redeemedIn = ({ amount = 0, request }: Redemption) => Money.cents(request?.valor) ?? amount;
const taxIn = ({ request }: Redemption) => Money.cents(request?.valorImposto);

export const redemptionOf = (draft: Redemption): Movement => ({
  does: 'redeem',
  amount: redeemedIn(draft),
  received: afterTax(redeemedIn(draft), taxIn(draft)),
  payee: draft.fund.nomeReduzidoFundo,
});

export const taxFactsOf = (draft: Redemption) => taxFacts(redeemedIn(draft), taxIn(draft));

export const fundRedemptionFlow = defineFlow<Redemption>({
  steps: [{ name: 'RedemptionFund' }, { name: 'RedemptionConfirmation' }],
});
