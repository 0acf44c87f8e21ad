import { screens } from '@/core/bundles';

export const portfolioScreens = screens({
  InvestmentPortfolio: () => import('./InvestmentPortfolio'),
  PortfolioProfitability: () => import('./PortfolioProfitability'),
  ModalityDetail: () => import('./ModalityDetail'),
});
