import type { Cents } from '@/core/text';
import { isCard, PAYMENT_TYPE } from '../../shared/codes';
import { isPix } from '../covenant/kinds';
import { type ChargeDraft, selectedKinds } from './draft';

/** The two buttons for continuing after the choice of payment methods. */
export type Way = 'continue' | 'due date';

export type Obstacle = 'no kind' | 'no pix key' | 'card without value' | 'no value' | 'below minimum' | 'minimum unknown';

export const isSlip = (kind: string) => kind === PAYMENT_TYPE.BOLETO;

/** Slips always have a due date. */
export const hasSlip = (draft: ChargeDraft) => selectedKinds(draft).some(({ paymentKindCode }) => isSlip(paymentKindCode));

/** The reason why the customer can't continue, if any. `minimum` is the minimum amount of a slip. */
export function obstacleOf(draft: ChargeDraft, way: Way, minimum?: Cents): Obstacle | undefined {
  const kinds = selectedKinds(draft);
  const hasValue = draft.chargeValue > 0;
  if (kinds.length === 0) return 'no kind';
  if (kinds.some((kind) => isPix(kind) && !kind.pixKey)) return 'no pix key';
  if (!hasValue && way === 'due date') return 'no value';
  if (!hasValue && kinds.some(({ paymentKindCode }) => isCard(paymentKindCode))) return 'card without value';
  if (!hasSlip(draft)) return undefined;
  if (minimum === undefined) return 'minimum unknown';
  if (draft.chargeValue < minimum) return 'below minimum';
  return hasValue ? undefined : 'no value';
}
