/**
 * Holds the Portuguese labels for financing: heading, terms link and details.
 */
export const CdcModuleTexts = {
  heading: 'Financiamento',
  confirmationDisclaimerLink: 'Termos do financiamento',
  moreDetails: 'Mais detalhes',
};
