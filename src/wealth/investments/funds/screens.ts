import { screensFor } from '@/core/bundles';

export const fundScreens = screensFor(['account in reais'], {
  InvestmentFunds: () => import('./catalogue/InvestmentFunds'),
  Fund: () => import('./position/Fund'),
  ExtractDatailScreen: () => import('./position/ExtractDatailScreen'),
  StructuredCreditOnboardingOne: () => import('./position/StructuredCreditOnboardingOne'),
  FundApplicationScreen: () => import('./application/FundApplicationScreen'),
  FundApplicationConfirmation: () => import('./application/FundApplicationConfirmation'),
  FundApplied: () => import('./application/FundApplied'),
  InvestOriginFeedBack: () => import('./application/InvestOriginFeedBack'),
  RedemptionFund: () => import('./redemption/RedemptionFund'),
  RedemptionConfirmation: () => import('./redemption/RedemptionConfirmation'),
  FundRedeemed: () => import('./redemption/FundRedeemed'),
  CancelTransactions: () => import('./cancellation/CancelTransactions'),
  CancelTransactionsDetail: () => import('./cancellation/CancelTransactions'),
});
