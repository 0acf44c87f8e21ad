import { screens } from '@/core/bundles';

export const simulationScreens = screens({
  FinancingObjectScene: () => import('./FinancingObjectScene'),
  StateOfFinancingObjectScene: () => import('./StateOfFinancingObjectScene'),
  LocationOfFinancingObjectScene: () => import('./LocationOfFinancingObjectScene'),
  NoCreditAvailableScene: () => import('./NoCreditAvailableScene'),
  SimulationSummaryScene: () => import('./SimulationSummaryScene'),
  ChooseCreditLineConditionsScene: () => import('./ChooseCreditLineConditionsScene'),
  ConfirmInformationsScene: () => import('./ConfirmInformationsScene'),
  CreditRequestedScene: () => import('./CreditRequestedScene'),
});
