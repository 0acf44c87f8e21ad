import { screens } from '@/core/bundles';

const line = () => import('./ModalityLine');
const simulate = () => import('./Simulate');

/** Renewable energy begins in a module of its own, and joins the bundle's contracting with the terms. */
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
