/*
 * Registers five screen names that share one component, which is imported only when the loader is
 * called.
 */
import { screensFor } from '@/core/bundles';

const reader = () => import('./CheckSimulationInfo');

export const textScreens = screensFor(['in Brazil', 'adult'], {
  CheckSimulationInfo: reader,
  CentralCreditAccountHolderAboutPayment: reader,
  CentralCreditAccountHolderAboutCancellation: reader,
  CentralCreditAccountHolderCashbackRegulations: reader,
  AccountHolderAboutSkipQuota: reader,
});
