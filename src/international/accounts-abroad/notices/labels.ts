/*
 * Holds the texts for the list of messages and the single message, merged into the app's labels by
 * own.ts.
 */
import type { Labels } from '../labels/own';

/**
 * The key continue is a reserved word: it can be read as rotulos.continue, but not destructured
 * under that name.
 */
export const noticeLabels = {
  centralNotificacoes: ['Notificações', 'Notifications'],
  notificacoesNaoLidas: ['Notificações não lidas', 'Unread notifications'],
  naoLida: ['Não lida', 'Unread'],
  semNotificacoes: ['Nenhuma notificação', 'No notifications'],
  semNotificacoesTexto: ['O que o banco escrever para você aparece aqui.', 'What the bank writes to you shows here.'],
  visualizarDocumento: ['Salvar documento', 'Save document'],
  documentoSalvo: ['Documento salvo no seu telefone', 'Document saved on your phone'],
  continue: ['Continuar', 'Continue'],
  suaResposta: ['Sua resposta', 'Your answer'],
  respostaRegistrada: ['Sua resposta foi registrada.', 'Your answer has been registered.'],
} satisfies Labels;
