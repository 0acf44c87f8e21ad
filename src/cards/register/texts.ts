import { defineTexts } from '../texts/defineTexts';

export const translate = defineTexts({
  'menu.myRegister.feedbackEmailRegistered': 'E-mail adicionado',
  'menu.myRegister.feedbackEmailUpdated': 'E-mail alterado',
  'menu.myRegister.feedbackEmailDeleted': 'E-mail excluído',
  'menu.myRegister.emailRegister.deleteEmail.request.description': '{email} deixa de receber nossas mensagens.',
  PERMISSAO_MENSAGENS_DO_MEU_GERENTE: 'Mensagens do meu gerente',
  PERMISSAO_MENSAGENS_INFORMATIVOS: 'Informativos',
  PERMISSAO_PROMOCOES_E_BENEFICIOS_EXCLUSIVOS: 'Promoções e benefícios',
});

export const EmailPermissionLabelsEnum = {
  managerMessage: 'PERMISSAO_MENSAGENS_DO_MEU_GERENTE',
  informativeMessage: 'PERMISSAO_MENSAGENS_INFORMATIVOS',
  promotionalMessage: 'PERMISSAO_PROMOCOES_E_BENEFICIOS_EXCLUSIVOS',
} as const;
