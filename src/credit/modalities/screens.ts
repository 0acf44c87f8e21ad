import { screens } from '@/core/bundles';

const line = () => import('./ModalityLine');
const simulate = () => import('./Simulate');

/** Renewable energy starts in a module of its own, and switches to the usual contracting steps once the term has been chosen. */
export const renewableEnergyModules = {
  'qel-cdc-energias-renovaveis-qelapp': screens({
    RenewableEnergyHome: line,
    SimulateWithCNPJ: simulate,
    SimulateWithoutCNPJ: simulate,
  }),
};

export const modalityScreens = screens({
  CdcModalities: () => import('./CdcModalities'),
  CdcModalitiesLine: line,
  CdcModalitiesAmountLoan: simulate,
  SimulateWithoutCNPJ: simulate,
  RenewableEnergySuccess: () => import('./RenewableEnergySuccess'),
});
