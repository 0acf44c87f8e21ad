/*
 * Works out the flow name and version for analytics from nothing but the draft. The functions are
 * named after the step that the customer has completed. Without a due date, afterKinds and
 * afterDiscounts give the same result as afterValue.
 */
import type { TrackingOptions } from '../../shared/tracking';
import type { ChargeDraft } from './draft';

// How the customer reached a step, for analytics.

export const Flows = {
  RECEIVE_SIMPLE: 'receiveSimple',
  RECEIVE_WITH_EXPIRATION: 'receiveWithExpiration',
  RECEIVE_FOR_CONTACT: 'receiveForContact',
};

export const Receive = {
  receiveSimpleNoValue: { flowName: Flows.RECEIVE_SIMPLE, flowVersion: 'noValue' },
  receiveSimpleWithValue: { flowName: Flows.RECEIVE_SIMPLE, flowVersion: 'withValue' },
  receiveWithExpiration: { flowName: Flows.RECEIVE_WITH_EXPIRATION, flowVersion: 'withValue' },
  receiveForContact: { flowName: Flows.RECEIVE_FOR_CONTACT, flowVersion: 'noValue' },
};

/**
 * Replaces only the name. A contact together with a value therefore gives receiveForContact with
 * the version withValue.
 */
const forWhom = ({ contactId }: ChargeDraft, options: TrackingOptions) =>
  contactId ? { ...options, flowName: Receive.receiveForContact.flowName } : options;

export const afterValue = (draft: ChargeDraft) =>
  forWhom(draft, draft.chargeValue > 0 ? Receive.receiveSimpleWithValue : Receive.receiveSimpleNoValue);

export const afterKinds = (draft: ChargeDraft) =>
  draft.hasDueDate ? forWhom(draft, Receive.receiveWithExpiration) : afterValue(draft);

/**
 * With discounts ticked and interest not, wanted 'withDiscount' gives withDiscount_noInterestFee.
 * If discounts aren't ticked, wanted is ignored.
 */
const conditions = (draft: ChargeDraft, wanted: string): TrackingOptions => ({
  flowName: afterKinds(draft).flowName,
  flowVersion: `${draft.discountSelected ? wanted : 'noDiscount'}_${draft.interestRateAndFeeSelected ? 'with' : 'no'}InterestFee`,
});

export const afterOptions = (draft: ChargeDraft) => conditions(draft, 'withDiscount');

/**
 * Discounts that are ticked but have an empty list count as skipped.
 */
export const afterDiscounts = (draft: ChargeDraft) =>
  draft.hasDueDate ? conditions(draft, draft.discounts.length > 0 ? 'withDiscount' : 'skippedDiscount') : afterValue(draft);
