/*
 * Registers the screens of the loan portability bundle for adult persons in Brazil. Each entry
 * loads its component with a dynamic import, and the key is the route name under which the other
 * files navigate to it.
 */
import { screensFor } from '@/core/bundles';

/**
 * Three routes share this loader. PortabilityQuestion tells them apart by route.name, so another
 * question needs an entry here and one in its QUESTIONS table.
 */
const question = () => import('./steps/PortabilityQuestion');

export const portabilityScreens = screensFor(['person', 'in Brazil', 'adult'], {
  PortabilitySplashScreen: () => import('./home/PortabilitySplashScreen'),
  PortabilityHome: () => import('./home/PortabilityHome'),
  PortabilityFAQ: () => import('./home/PortabilityFAQ'),
  PortabilityQualifiedBanks: () => import('./home/PortabilityQualifiedBanks'),
  PortabilityChooseBank: () => import('./steps/PortabilityChooseBank'),
  PortabilityChooseLine: () => import('./steps/PortabilityChooseLine'),
  PortabilityConsignor: () => import('./steps/PortabilityConsignor'),
  PortabilityMarginId: question,
  PortabilityContractNumber: question,
  PortabilityData: () => import('./steps/PortabilityData'),
  PortabilityProposal: () => import('./steps/PortabilityProposal'),
  PortabilityMoreDetails: () => import('./steps/PortabilityMoreDetails'),
  PortabilityContactNumber: question,
  PortabilityDebitAuthorization: () => import('./steps/PortabilityDebitAuthorization'),
  PortabilityConfirmation: () => import('./steps/PortabilityConfirmation'),
  PortabilityResult: () => import('./steps/PortabilityResult'),
});
