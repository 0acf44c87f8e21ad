/*
 * Defines the steps of an advance on a purchase order and the draft they share. The flow starts
 * with a buyer, then collects the order, the simulated figures and finally the bank's contract.
 */
import { Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import { showing } from '@/journeys/flow/steps';
import type { Movement } from '@/journeys/movement/movement';
import type { Advance, Buyer, Contract, PurchaseOrder } from './operations';

interface Draft {
  buyer: Buyer;
  itemSelected?: PurchaseOrder;
  /** The figures that the customer has seen and signs. */
  simulationInfo?: Advance;
  contract?: Contract;
}

export const HEADING = 'Custódia digital';

/**
 * Movements are in cents, so 19170 reais become 1917000.
 */
export const advanceOf = ({ valorSolicitado }: Pick<Advance, 'valorSolicitado'>): Movement => ({
  does: 'bring forward',
  amount: Money.cents(valorSolicitado),
});

/**
 * The confirmation screen appears twice, and isFinal tells the visits apart.
 */
export const custodyFlow = defineFlow<Draft>({
  steps: [
    { name: 'CustodyBuyerScreen' },
    showing('CustodyConfirmationScreen', { isFinal: false }),
    { name: 'CustodyProposalScreen' },
    showing('CustodyConfirmationScreen', { isFinal: true }),
  ],
});
