import { screensFor } from '@/core/bundles';

const line = () => import('./ModalityLine');
const simulate = () => import('./Simulate');

/** Renewable energy starts in a module of its own, and switches to the usual contracting steps once the term has been chosen. */
export const renewableEnergyModules = {
  'qel-cdc-energias-renovaveis-qelapp': screensFor(['person', 'in Brazil', 'adult'], {
    RenewableEnergyHome: line,
    SimulateWithCNPJ: simulate,
    SimulateWithoutCNPJ: simulate,
  }),
};

export const modalityScreens = screensFor(['person', 'in Brazil', 'adult'], {
  CdcModalities: () => import('./CdcModalities'),
  CdcModalitiesLine: line,
  CdcModalitiesAmountLoan: simulate,
  SimulateWithoutCNPJ: simulate,
  RenewableEnergySuccess: () => import('./RenewableEnergySuccess'),
});
