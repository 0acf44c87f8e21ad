import { screens } from '@/core/bundles';

export const structuredScreens = screens({
  StructuredCreditGuarantees: () => import('./GuaranteesStep'),
  StructuredCreditSummary: () => import('./StructuredCreditSummary'),
});
