/*
 * Makes the scenes of the simulation available under the names that `simulationFlow` uses for its
 * steps. Each one is a function with a dynamic import, so its module is requested only when that
 * function is called.
 */
import { screensFor } from '@/core/bundles';

export const simulationScreens = screensFor(['person', 'account in reais', 'adult'], {
  FinancingObjectScene: () => import('./FinancingObjectScene'),
  StateOfFinancingObjectScene: () => import('./StateOfFinancingObjectScene'),
  LocationOfFinancingObjectScene: () => import('./LocationOfFinancingObjectScene'),
  NoCreditAvailableScene: () => import('./NoCreditAvailableScene'),
  SimulationSummaryScene: () => import('./SimulationSummaryScene'),
  ChooseCreditLineConditionsScene: () => import('./ChooseCreditLineConditionsScene'),
  ConfirmInformationsScene: () => import('./ConfirmInformationsScene'),
  // This scene is registered but isn't one of the steps of the flow.
  CreditRequestedScene: () => import('./CreditRequestedScene'),
});
