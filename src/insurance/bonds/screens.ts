/*
 * Maps the route names of the bond screens to imports that run on demand, limited to the kinds of
 * customer named in screensFor.
 */
import { screensFor } from '@/core/bundles';

const result = () => import('./BondResultScreen');
/**
 * Serves two routes. The screen reads the route's name to tell a partial redemption from a full
 * one.
 */
const redemption = () => import('./titles/RedemptionScreen');

export const bondScreens = screensFor(['person', 'in Brazil', 'adult'], {
  CapTitlesScreen: () => import('./titles/TitlesScreen'),
  CapTitleScreen: () => import('./titles/TitleScreen'),
  ResgateTotal: redemption,
  ResgateParcial: redemption,
  CapPlansScreen: () => import('./purchase/MonthlyPlansScreen'),
  CapValueScreen: () => import('./purchase/SinglePaymentScreen'),
  CapPlanScreen: () => import('./purchase/PlanScreen'),
  CapPaymentScreen: () => import('./purchase/PaymentScreen'),
  ResumoTotal: () => import('./purchase/SummaryScreen'),
  CapResultScreen: result,
  ReapplicationScreen: () => import('./reapplication/ReapplicationScreen'),
  ReapplicationSuccessScreen: result,
});
