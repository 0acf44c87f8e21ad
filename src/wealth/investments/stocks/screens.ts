/*
 * Registers the screens of the stocks area under the names that navigation uses, and imports each
 * one only when its function is called. Names are plain strings in calls such as
 * `navigation.push('Buy')`, so a key must be renamed together with its callers.
 */
import { screensFor } from '@/core/bundles';

export const stockScreens = screensFor(['account in reais', 'adult'], {
  // Other code also looks for this name among the open screens, to find where the stocks area
  // begins.
  CorvaneRoot: () => import('./CorvaneRoot'),
  StockOrderResult: () => import('./shared/StockOrderResult'),
  AdhesionEntryScreen: () => import('./adhesion/AdhesionEntryScreen'),
  AdhesionVerificationSummary: () => import('./adhesion/AdhesionSummaryScreen'),
  CorvaneTerms: () => import('./adhesion/CorvaneTerms'),
  SuggestedWalletScreen: () => import('./wallet/SuggestedWalletScreen'),
  WalletInvestmentScreen: () => import('./wallet/WalletInvestmentScreen'),
  WalletConfirmScreen: () => import('./wallet/WalletConfirmScreen'),
  MyWalletScreen: () => import('./wallet/MyWalletScreen'),
  OrdersStatusScreen: () => import('./wallet/OrdersStatusScreen'),
  OrderDetailScreen: () => import('./wallet/OrderDetailScreen'),
  WalletSaleScreen: () => import('./wallet/WalletSaleScreen'),
  SaleConfirmScreen: () => import('./wallet/SaleConfirmScreen'),
  RadarFollowUpScreen: () => import('./radar/RadarFollowUpScreen'),
  RadarProfitabilityScreen: () => import('./radar/RadarProfitabilityScreen'),
  SuggestionHistoryScreen: () => import('./radar/SuggestionHistoryScreen'),
  Buy: () => import('./radar/BuyScreen'),
});
