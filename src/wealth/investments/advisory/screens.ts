/*
 * Registers the screens of the simulator, each behind a dynamic import that runs when its function
 * is called. Five of the names are also steps of simulatorFlow, so renaming one of those means
 * changing it in both places.
 */
import { screensFor } from '@/core/bundles';

export const advisoryScreens = screensFor(['account in reais', 'adult'], {
  AmountPeriodEntryScreen: () => import('./AmountPeriodEntryScreen'),
  ProductSuggestionTabs: () => import('./ProductSuggestionTabs'),
  ContractingApplicationSimulatorFunc: () => import('./ContractingApplicationSimulatorFunc'),
  ApplicationPerformedSimulatorScene: () => import('./ApplicationPerformedSimulatorScene'),
  SuggestedPortfolioScene: () => import('./SuggestedPortfolioScene'),
  SuggestedPortfolioConfirmation: () => import('./SuggestedPortfolioConfirmation'),
  ProposalConditionsScene: () => import('./ProposalConditionsScene'),
  SuggestedPortfolioApplicationPerformed: () => import('./SuggestedPortfolioApplicationPerformed'),
});
