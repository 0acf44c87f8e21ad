import { screensFor } from '@/core/bundles';

export const portfolioScreens = screensFor(['account in reais'], {
  InvestmentPortfolio: () => import('./InvestmentPortfolio'),
  PortfolioProfitability: () => import('./PortfolioProfitability'),
  ModalityDetail: () => import('./ModalityDetail'),
});
