/*
 * Registers both screens with deferred imports; GuaranteesStep refers to the summary by its name
 * here.
 */
import { screensFor } from '@/core/bundles';

export const structuredScreens = screensFor(['in Brazil', 'adult'], {
  StructuredCreditGuarantees: () => import('./GuaranteesStep'),
  StructuredCreditSummary: () => import('./StructuredCreditSummary'),
});
