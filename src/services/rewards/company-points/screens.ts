/*
 * Registers the company points screens for company customers under one module name and makes the
 * home screen that module's entry. Each screen is imported by a function, so its code can load
 * when it is first needed.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const COMPANY_POINTS_MODULE = 'qel-rcp-ppe-minu-qelapp';

const companyPointsScreens = screensFor(['company'], {
  CompanyPointsHome: () => import('./CompanyPointsHome'),
  BenefitList: () => import('./BenefitList'),
  ContractForm: () => import('./ContractForm'),
  NoHavePoints: () => import('./NoHavePoints'),
  RedeemPoints: () => import('./RedeemPoints'),
  PartnerShop: () => import('./PartnerShop'),
  PointsSpent: () => import('./PointsSpent'),
});

export const companyPointsModules = { [COMPANY_POINTS_MODULE]: companyPointsScreens };
export const companyPointsEntry = {
  CompanyPoints: moduleEntry(COMPANY_POINTS_MODULE, companyPointsScreens.CompanyPointsHome),
};
