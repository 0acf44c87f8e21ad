/*
 * Defines the order of the two exchange steps and the draft they share.
 */
import type { Delivery } from '@/journeys/address/delivery';
import { defineFlow } from '@/journeys/flow/flow';
import type { Offer } from '../request/operations';
import type { CardParams } from '../store';

/**
 * Everything beyond the card parameters is optional, because the first step fills it in.
 */
interface Exchange extends CardParams {
  newCard?: Offer;
  addresses?: Delivery[];
  address?: Delivery;
}

export const upgradeFlow = defineFlow<Exchange>({ steps: [{ name: 'CardUpgrade' }, { name: 'ConfirmAddress' }] });
