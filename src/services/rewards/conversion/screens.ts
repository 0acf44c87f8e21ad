import { screensFor } from '@/core/bundles';

/** Separate, because this screen belongs to the benefits. The choice made there decides which bundle continues. */
export const conversionChoiceScreens = screensFor(['person', 'account in reais', 'adult'], {
  AutomaticConversionScreen: () => import('./AutomaticConversionScreen'),
});

export const conversionModules = {
  'qel-oci-conversao-automatica-pontos-qelapp': screensFor(['person', 'account in reais', 'adult'], {
    Step1CashbackAutomatic: () => import('./Step1CashbackAutomatic'),
    Step2CashbackAutomatic: () => import('./Step2CashbackAutomatic'),
    Step3CashbackAutomatic: () => import('./Step3CashbackAutomatic'),
    ConversionSuccess: () => import('./ConversionSuccess'),
  }),
};
