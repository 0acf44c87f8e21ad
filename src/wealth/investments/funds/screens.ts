/*
 * Maps the names of the fund screens to their modules, grouped by what a customer needs to open
 * them. The imports are functions, so a module is loaded when its screen is first asked for.
 */
import { joinScreens, screensFor } from '@/core/bundles';

/** Young customers only invest in Kov Cash, which `KovCashOnboarding` offers them. The bank refuses all other funds. */
export const fundScreens = joinScreens(
  screensFor(['account in reais', 'adult'], {
    // The catalogue also requires an adult. The screens below need just an account in reais, so
    // young customers can still reach their position and redeem.
    InvestmentFunds: () => import('./catalogue/InvestmentFunds'),
  }),
  screensFor(['account in reais'], {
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
    // Both names open the same module.
    CancelTransactionsDetail: () => import('./cancellation/CancelTransactions'),
  }),
);
