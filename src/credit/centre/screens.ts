import { screens } from '@/core/bundles';

export const centreScreens = screens({
  CentralCreditAccountHolderLoanOptions: () => import('./CreditCentre'),
  CentralCreditAccountHolderAntecipateOptions: () => import('./AnticipationOptions'),
  CentralCreditCreditOffer: () => import('./CreditOffers'),
  SelectTypeCredit: () => import('./CreditCentre'),
});
