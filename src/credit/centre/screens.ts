/*
 * Registers the credit centre's screens for adult persons in Brazil; two of the route names load
 * the same CreditCentre module.
 */
import { screensFor } from '@/core/bundles';

export const centreScreens = screensFor(['person', 'in Brazil', 'adult'], {
  CentralCreditAccountHolderLoanOptions: () => import('./CreditCentre'),
  CentralCreditAccountHolderAntecipateOptions: () => import('./AnticipationOptions'),
  CentralCreditCreditOffer: () => import('./CreditOffers'),
  SelectTypeCredit: () => import('./CreditCentre'),
});
