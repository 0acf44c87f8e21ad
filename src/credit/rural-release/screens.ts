/*
 * Registers the screens of the release area by name, all under the same requirements. Each module
 * is imported only when its function is called, so an entry here doesn't load its screen.
 */
import { screensFor } from '@/core/bundles';

/** The first one is the start of this area. */
export const releaseScreens = screensFor(['person', 'account in reais', 'adult'], {
  // The sandbox's menu and message operation refer to this key as text, so a new name has to be
  // changed there too.
  ReleasableOperationsScreen: () => import('./start/ReleasableOperationsScreen'),
  SelectionOfFinancedEnterprisesScreen: () => import('./choosing/SelectionOfFinancedEnterprisesScreen'),
  ListOfCreditDestinationsScreen: () => import('./choosing/ListOfCreditDestinationsScreen'),
  SelectionOfAllowedReceiverTypesScreen: () => import('./choosing/SelectionOfAllowedReceiverTypesScreen'),
  SelectionOfDestinationCreditScreen: () => import('./choosing/SelectionOfDestinationCreditScreen'),
  DetailsOfCreditDestinationScreen: () => import('./choosing/DetailsOfCreditDestinationScreen'),
  SummaryReleaseRequestScreen: () => import('./following/SummaryReleaseRequestScreen'),
  ReleaseDestinationsDetailScreen: () => import('./following/ReleaseDestinationsDetailScreen'),
  DetailsOfTheTotalEffectiveCostScreen: () => import('./following/DetailsOfTheTotalEffectiveCostScreen'),
  InsuranceCreditScreen: () => import('./following/InsuranceCreditScreen'),
});
