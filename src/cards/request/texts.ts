/*
 * Maps dotted keys to Portuguese texts for the card request journey and hands them to
 * `defineTexts`, whose result callers use as `translate`. The first group is wording about the
 * annual fee, which the customer reads. The second holds upper-case identifiers for analytics,
 * split into categories, actions, identifiers and pages.
 */
import { defineTexts } from '../texts/defineTexts';

/**
 * The names in braces are placeholders and stay as they are when the wording around them changes.
 * `confirmCard` has one text more than `prioritizedOffer`, for a monthly fee without a discount.
 */
export const translate = defineTexts({
  'cardOnboarding.confirmCard.freeAnnuinityExemptionFee': 'Sem anuidade',
  'cardOnboarding.confirmCard.annuinityExemptionFee': '{exemptionFeeValue} por mês',
  'cardOnboarding.confirmCard.annuinityExemptionFeeWithDiscount':
    '{exemptionFeeValue} por mês, ou grátis com {exemptionFeeDiscountValue} em compras na fatura',
  'cardOnboarding.prioritizedOffer.freeAnnuinityExemptionFee': 'Sem anuidade',
  'cardOnboarding.prioritizedOffer.annuinityExemptionFeeWithDiscount':
    'Grátis com {exemptionFeeDiscountValue} em compras por mês',

  'cardOnboarding.analytics.categories.clientInteraction': 'INTERACAO_CLIENTE',
  'cardOnboarding.analytics.actions.click': 'CLICK',
  'cardOnboarding.analytics.actions.error': 'ERRO',
  'cardOnboarding.analytics.identifiers.close': 'FECHAR',
  'cardOnboarding.analytics.identifiers.changeDate': 'ALTERAR_VENCIMENTO',
  'cardOnboarding.analytics.identifiers.hireError': 'ERRO_CONTRATACAO',
  'cardOnboarding.analytics.identifiers.error': 'ERRO',
  'cardOnboarding.analytics.pages.prioritizedOffer': 'PEDIR_CARTAO_OFERTA',
  'cardOnboarding.analytics.pages.benefits': 'PEDIR_CARTAO_BENEFICIOS',
  'cardOnboarding.analytics.pages.invoice': 'PEDIR_CARTAO_FATURA',
  'cardOnboarding.analytics.pages.cardType': 'PEDIR_CARTAO_TIPO',
  'cardOnboarding.analytics.pages.confirmationMenu': 'PEDIR_CARTAO_CONFIRMACAO',
  'cardOnboarding.analytics.pages.cardDebt': 'PEDIR_CARTAO_DIVIDA',
  'cardOnboarding.analytics.pages.socialSavings': 'PEDIR_CARTAO_POUPANCA_SOCIAL',
  'cardOnboarding.analytics.pages.error': 'PEDIR_CARTAO_ERRO',
});
