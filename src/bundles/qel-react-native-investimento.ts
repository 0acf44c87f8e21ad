import { companyRegistrationScreens } from '@/base/registration/company/screens';
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { financeScreens } from '@/wealth/finance/screens';
import { tutorialScreens } from '@/wealth/finance/tutorial/screens';
import { advisoryScreens } from '@/wealth/investments/advisory/screens';
import { centreScreens } from '@/wealth/investments/centre/screens';
import { fundScreens } from '@/wealth/investments/funds/screens';
import { goalScreens } from '@/wealth/investments/goals/screens';
import { orderScreens } from '@/wealth/investments/order/screens';
import { planScreens } from '@/wealth/investments/plan/screens';
import { portfolioScreens } from '@/wealth/investments/portfolio/screens';
import { profileScreens } from '@/wealth/investments/profile/screens';
import { investorRegistrationScreens } from '@/wealth/investments/registration/screens';
import { stockScreens } from '@/wealth/investments/stocks/screens';

// biome-ignore format: one feature per line, so that several can be added without conflicts
const scenes = joinScreens(
  // Investments. The bundle opens with the first screen of the first table.
  centreScreens,
  portfolioScreens,
  fundScreens,
  profileScreens,
  orderScreens,

  // Goals and advice.
  goalScreens,
  planScreens,
  advisoryScreens,

  // Share portfolios and investor registration.
  stockScreens,
  investorRegistrationScreens,
  companyRegistrationScreens,

  // The finance manager.
  financeScreens,
);

export default defineBundle({ name: BUNDLES.INVESTIMENTO, isBusiness: true, scenes, shared: tutorialScreens });
