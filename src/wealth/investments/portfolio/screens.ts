/*
 * Registers the portfolio's screens with the conditions for opening them, and imports each module
 * only when its function is called.
 */
import { joinScreens, screensFor } from '@/core/bundles';

export const portfolioScreens = joinScreens(
  screensFor(['account in reais', 'adult'], { InvestmentPortfolio: () => import('./InvestmentPortfolio') }),
  screensFor(['account in reais'], {
    PortfolioProfitability: () => import('./PortfolioProfitability'),
    ModalityDetail: () => import('./ModalityDetail'),
  }),
);
