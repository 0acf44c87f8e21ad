/*
 * Registers the transfer form under two names and its result, each loaded on demand.
 */
import { screensFor } from '@/core/bundles';

const transfer = () => import('./LimitTransfer');

export const limitTransferScreens = screensFor(['in Brazil', 'adult'], {
  CentralCreditAccountHolderLimitTransfer: transfer,
  LimitTransferGeneric: transfer,
  LimitTransferResult: () => import('./LimitTransferResult'),
});
