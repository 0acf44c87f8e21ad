import { screens } from '@/core/bundles';

const transfer = () => import('./LimitTransfer');

export const limitTransferScreens = screens({
  CentralCreditAccountHolderLimitTransfer: transfer,
  LimitTransferGeneric: transfer,
  LimitTransferResult: () => import('./LimitTransferResult'),
});
