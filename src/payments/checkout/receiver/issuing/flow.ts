/*
 * Defines the order of the issuing steps and the hook that their screens share. Whether a step
 * applies and how its view is tracked are both worked out from the draft, so a change to the draft
 * can change the road ahead. useIssuing gives the flow newCharge to create its draft, tracks the
 * view and extends next with a jump to the contact's details.
 */
import { defineFlow, type FlowProps, useFlow } from '@/journeys/flow/flow';
import { type TrackingOptions, useTrackedView } from '../../shared/tracking';
import { type ChargeDraft, type NewChargeParams, newCharge } from './draft';
import { afterDiscounts, afterKinds, afterOptions, afterValue } from './tracking';

const isDue = ({ hasDueDate }: ChargeDraft) => hasDueDate;
/**
 * Wraps a function from the tracking rules into the form that a step expects. It is evaluated for
 * the draft it is given, not when the steps are defined.
 */
const by = (road: (draft: ChargeDraft) => TrackingOptions) => (draft: ChargeDraft) => ({
  trackingOptions: { customParams: road(draft) },
});

export const issuingFlow = defineFlow<ChargeDraft>({
  steps: [
    { name: 'ChargeInitial', alias: 'ReceiveValue' },
    { name: 'ChargePaymentKindsSelection', alias: 'SelectReceiveType', tracking: by(afterValue) },
    { name: 'ChargeOptions', alias: 'ReceiveExpiration', applies: isDue, tracking: by(afterKinds) },
    {
      name: 'ChargeInterestRate',
      alias: 'InterestRate',
      // The flag alone isn't enough, because it stays set in the draft when hasDueDate is switched
      // off.
      applies: (draft) => isDue(draft) && draft.interestRateAndFeeSelected,
      tracking: by(afterOptions),
    },
    {
      name: 'ChargeDiscount',
      alias: 'Discount',
      applies: (draft) => isDue(draft) && draft.discountSelected,
      tracking: by(afterOptions),
    },
    { name: 'ChargeContactSelection', applies: isDue, tracking: by(afterDiscounts) },
    { name: 'ChargeContactDetail', applies: isDue, tracking: by(afterDiscounts) },
    { name: 'ChargeConfirmation', alias: 'ReceiveSummary', tracking: by(afterDiscounts) },
  ],
});

export type IssuingProps = FlowProps<NewChargeParams>;

export function useIssuing(props: IssuingProps) {
  const flow = useFlow(issuingFlow, props, newCharge);
  useTrackedView(props.route);
  return {
    ...flow,
    /**
     * If the charge was started from a contact, that contact is shown directly. The list is below, in case the customer wants
     * another one.
     */
    async next(changes?: Partial<ChargeDraft>) {
      // Has to finish first, since the check below looks at the route that is on top afterwards.
      await flow.next(changes);
      const { contactId } = flow.draft;
      const isAtChoice = props.navigation.getState().routes.at(-1)?.name === 'ChargeContactSelection';
      if (contactId && isAtChoice) flow.goTo('ChargeContactDetail', { payerId: contactId });
    },
  };
}
