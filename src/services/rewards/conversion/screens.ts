import { screens } from '@/core/bundles';

/** Stands among the benefits: what is chosen there decides who goes on. */
export const conversionChoiceScreens = screens({ AutomaticConversionScreen: () => import('./AutomaticConversionScreen') });

export const conversionModules = {
  'qel-oci-conversao-automatica-pontos-qelapp': screens({
    Step1CashbackAutomatic: () => import('./Step1CashbackAutomatic'),
    Step2CashbackAutomatic: () => import('./Step2CashbackAutomatic'),
    Step3CashbackAutomatic: () => import('./Step3CashbackAutomatic'),
    ConversionSuccess: () => import('./ConversionSuccess'),
  }),
};
