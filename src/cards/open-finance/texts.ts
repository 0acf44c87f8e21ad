/*
 * Holds the wording for confirming a new consent, for its failure and for the step that sends the
 * customer to the institution to authorise it.
 */
import { defineTexts } from '../texts/defineTexts';

/**
 * Users look these texts up by key, so a renamed key has to change there too. consent.test.tsx
 * searches for the wording of errorTitle, which has to stay the same in both places.
 */
export const translate = defineTexts({
  'openFinance.informationTransmission.confirmation.consentInformationCard': 'Para que seus dados serão usados',
  'openFinance.newConsent.confirmConsent.titleErrorHeader': 'Open Finance',
  'openFinance.newConsent.confirmConsent.actionErrorTitle': 'Novo consentimento',
  'openFinance.newConsent.confirmConsent.errorTitle': 'Não foi possível criar o consentimento',
  'openFinance.newConsent.confirmConsent.errorDescription': 'Nada foi compartilhado. Tente de novo em instantes.',
  'openFinance.newConsent.confirmConsent.errorBtn': 'Voltar',
  'openFinance.newConsent.feedbackConsent.header': 'Open Finance',
  'openFinance.newConsent.feedbackConsent.authorization': 'Autorização',
  'openFinance.newConsent.feedbackConsent.title': 'Falta autorizar em {nameInstitution}',
  'openFinance.newConsent.feedbackConsent.description': 'Você vai sair do Kov para concluir. Nada é compartilhado antes disso.',
  'openFinance.newConsent.feedbackConsent.btnConfirm': 'Ir para a autorização',
});
