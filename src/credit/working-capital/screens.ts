/*
 * Links the screen names of the journey to their modules. Each entry is a function around a
 * dynamic import, so a module is loaded when its function is called and not together with this
 * list. The names are the ones that goTo and navigate are given, so both sides have to change
 * together.
 */
import { screensFor } from '@/core/bundles';

/**
 * Two names open the same module, so they share one loader.
 */
const start = () => import('./CdcRootGiro');

export const workingCapitalScreens = screensFor(['company'], {
  CdcRootGiro: start,
  CdcRootVoltra: start,
  InstallmentsGiro: () => import('./simulation/InstallmentsGiro'),
  GuaranteesGiro: () => import('./simulation/GuaranteesGiro'),
  DebitTypesGiro: () => import('./simulation/DebitTypesGiro'),
  SimulationGiro: () => import('./simulation/SimulationGiro'),
  ParcelsCalendarGiro: () => import('./simulation/ParcelsCalendarGiro'),
  GuaranteesResumeGiro: () => import('./simulation/GuaranteesResumeGiro'),
  ReOfferSimulationGiro: () => import('./simulation/ReOfferSimulationGiro'),
  InitialContractingGiro: () => import('./formalisation/InitialContractingGiro'),
  DocumentsContractingGiro: () => import('./formalisation/DocumentsContractingGiro'),
  ContractingResumeGiro: () => import('./formalisation/ContractingResumeGiro'),
  ContractingCancelledGiro: () => import('./formalisation/ContractingCancelledGiro'),
  FormalizationDocumentsGiro: () => import('./formalisation/FormalizationDocumentsGiro'),
});
