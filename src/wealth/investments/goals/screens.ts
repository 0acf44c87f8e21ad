/*
 * Maps the goal screens to their modules and to what a customer needs to open them. Creating a
 * goal takes an account in reais and an adult, while viewing, changing, giving up and redeeming
 * take just the account. Each import sits in a function, so a module is loaded when its screen is
 * asked for. GoalsList and MyGoalsScene lead to the same module.
 */
import { joinScreens, screensFor } from '@/core/bundles';

export const goalScreens = joinScreens(
  // Goals consist of funds that young customers can't buy.
  screensFor(['account in reais', 'adult'], {
    GoalObjectivesScreen: () => import('./create/GoalObjectivesScreen'),
    GoalCreateScene: () => import('./create/GoalCreateScene'),
    GoalSummaryScene: () => import('./create/GoalSummaryScene'),
    GoalAcceptanceTerm: () => import('./create/GoalAcceptanceTerm'),
    GoalResultScene: () => import('./create/GoalResultScene'),
  }),
  screensFor(['account in reais'], {
    GoalsList: () => import('./GoalsListScreen'),
    MyGoalsScene: () => import('./GoalsListScreen'),
    GoalDetailScene: () => import('./detail/GoalDetailScene'),
    GoalCompositionScene: () => import('./detail/GoalCompositionScene'),
    ChangeInvestmentScene: () => import('./detail/ChangeInvestmentScene'),
    GoalGiveUpScene: () => import('./detail/GoalGiveUpScene'),
    RedeemInvestmentStepOneScene: () => import('./redeem/RedeemInvestmentStepOneScene'),
    RedeemInvestmentStepTwoScene: () => import('./redeem/RedeemInvestmentStepTwoScene'),
    RedeemInvestmentResultScene: () => import('./redeem/RedeemInvestmentResultScene'),
  }),
);
