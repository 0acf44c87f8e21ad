/*
 * Lists the consortium's screens by the names that navigation uses, all under the same three
 * conditions. Each module is imported only when its function is called, so listing a screen here
 * doesn't load it.
 */
import { screensFor } from '@/core/bundles';

/**
 * Menu entries, notices and actions refer to these names, so a renamed screen must be renamed
 * there too.
 */
export const consortiumScreens = screensFor(['person', 'account in reais', 'adult'], {
  ConsortiumQuotas: () => import('./quotas/ConsortiumQuotas'),
  ConsortiumQuota: () => import('./quotas/ConsortiumQuota'),
  ConsortiumStatement: () => import('./quotas/ConsortiumStatement'),
  AdvanceOrSettlePayment: () => import('./quotas/AdvanceOrSettlePayment'),
  ReactivateQuota: () => import('./quotas/ReactivateQuota'),
  ChangeDebitAccount: () => import('./quotas/ChangeDebitAccount'),
  ConsortiumResult: () => import('./quotas/ConsortiumResult'),
  BidSimulation: () => import('./bids/BidSimulation'),
  BidOffer: () => import('./bids/BidOffer'),
  ContemplationHistory: () => import('./bids/ContemplationHistory'),
  Segments: () => import('./joining/Segments'),
  Assets: () => import('./joining/Assets'),
  ConsortiumPlans: () => import('./joining/ConsortiumPlans'),
  LifeInsurance: () => import('./joining/LifeInsurance'),
  PlanSimulation: () => import('./joining/PlanSimulation'),
});
