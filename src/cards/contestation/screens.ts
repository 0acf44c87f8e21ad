/*
 * Maps the route names of the contestation journey to modules that are loaded on demand. The names
 * of the flow's steps in draft.ts must match the keys here.
 */
import { screensFor } from '@/core/bundles';

export const contestationScreens = screensFor(['in Brazil'], {
  OccurrenceQuery: () => import('./OccurrenceQuery'),
  ContestationCardSelection: () => import('./ContestationCardSelection'),
  ContestationMotive: () => import('./ContestationReasonsScreen'),
  ContestationMessage: () => import('./ContestationMessage'),
  ContestationDuplicateCard: () => import('./DuplicateCardStep'),
  ContestationOptions: () => import('./ContestationOptionsScreen'),
  DisputeForm: () => import('./DisputeForm'),
  ContestationConfirmation: () => import('./ContestationConfirmation'),
  ContestationSummary: () => import('./ContestationSummary'),
  // Shares its module with ContestationSummary, so a change there affects both routes.
  DisputeFormSuccess: () => import('./ContestationSummary'),
});
