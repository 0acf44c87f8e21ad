/*
 * Holds the questions and success messages for changes to a device. `changeDevice` builds the keys
 * at run time from the action's value, so a new action needs an entry in both groups.
 */
import { defineTexts } from '../texts/defineTexts';

export const translate = defineTexts({
  'cards.digitalWallet.googlePay.question.ATIVAR': 'Ativar {name}',
  'cards.digitalWallet.googlePay.question.REATIVAR': 'Reativar {name}',
  'cards.digitalWallet.googlePay.question.SUSPENDER': 'Suspender {name}',
  'cards.digitalWallet.googlePay.question.EXCLUIR': 'Excluir {name}',
  'cards.digitalWallet.googlePay.feedback.ATIVAR': 'Dispositivo ativado.',
  'cards.digitalWallet.googlePay.feedback.REATIVAR': 'Dispositivo reativado.',
  'cards.digitalWallet.googlePay.feedback.SUSPENDER': 'Dispositivo suspenso.',
  'cards.digitalWallet.googlePay.feedback.EXCLUIR': 'Dispositivo excluído.',
});
