/*
 * Holds the texts of the introduction, the confirmation and the password page, and gives the
 * function that finds them by key. The confirmation and the password page share one header.
 */
import { defineTexts } from '../texts/defineTexts';

export const translate = defineTexts({
  'customCard.onboarding.firstTitle': 'Um cartão com a sua cara',
  'customCard.onboarding.secondTitle': 'Use uma foto sua ou um dos nossos desenhos',
  'customCard.onboarding.thirdTitle': 'Limite, fatura e senha continuam os mesmos',
  'customCard.confirmation.header': 'Cartão personalizado',
  'lumenoPassword.title6': 'Digite sua senha para confirmar',
  'lumenoPassword.label6': 'Senha de 6 dígitos',
  'lumenoPassword.accessibilityLabel6': 'Senha de 6 dígitos do cartão',
  'lumenoPassword.labelButton': 'Confirmar',
});
