import { screensFor } from '@/core/bundles';

export const goalScreens = screensFor(['account in reais'], {
  GoalsList: () => import('./GoalsListScreen'),
  MyGoalsScene: () => import('./GoalsListScreen'),
  GoalObjectivesScreen: () => import('./create/GoalObjectivesScreen'),
  GoalCreateScene: () => import('./create/GoalCreateScene'),
  GoalSummaryScene: () => import('./create/GoalSummaryScene'),
  GoalAcceptanceTerm: () => import('./create/GoalAcceptanceTerm'),
  GoalResultScene: () => import('./create/GoalResultScene'),
  GoalDetailScene: () => import('./detail/GoalDetailScene'),
  GoalCompositionScene: () => import('./detail/GoalCompositionScene'),
  ChangeInvestmentScene: () => import('./detail/ChangeInvestmentScene'),
  GoalGiveUpScene: () => import('./detail/GoalGiveUpScene'),
  RedeemInvestmentStepOneScene: () => import('./redeem/RedeemInvestmentStepOneScene'),
  RedeemInvestmentStepTwoScene: () => import('./redeem/RedeemInvestmentStepTwoScene'),
  RedeemInvestmentResultScene: () => import('./redeem/RedeemInvestmentResultScene'),
});
