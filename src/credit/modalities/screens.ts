import { screens } from '@/core/bundles';

const line = () => import('./ModalityLine');
const simulate = () => import('./Simulate');

export const modalityScreens = screens({
  CdcModalities: () => import('./CdcModalities'),
  CdcModalitiesLine: line,
  CdcModalitiesAmountLoan: simulate,
  RenewableEnergyHome: line,
  SimulateWithCNPJ: simulate,
  SimulateWithoutCNPJ: simulate,
  RenewableEnergySuccess: () => import('./RenewableEnergySuccess'),
});
