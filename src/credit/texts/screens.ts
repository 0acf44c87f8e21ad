import { screens } from '@/core/bundles';

const reader = () => import('./CheckSimulationInfo');

export const textScreens = screens({
  CheckSimulationInfo: reader,
  CentralCreditAccountHolderAboutPayment: reader,
  CentralCreditAccountHolderAboutCancellation: reader,
  CentralCreditAccountHolderCashbackRegulations: reader,
  AccountHolderAboutSkipQuota: reader,
});
