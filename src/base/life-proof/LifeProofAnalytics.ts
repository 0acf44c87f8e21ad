/*
 * Reports the steps of the proof of life to analytics under one shared category, so that callers
 * choose only the moment and, for server errors, pass the error whose message becomes the event's
 * name.
 */
import { track } from '@/core/analytics';

const report = (action: string, name: string) => track({ category: 'PROVA_DE_VIDA', action, name });

export const LifeProofAnalytics = {
  sendEventSelfieSelectedImage: () => report('SELFIE', 'IMAGEM_SELECIONADA'),
  sendEventSelfieRemovedImage: () => report('SELFIE', 'IMAGEM_REMOVIDA'),
  sendEventSelfieClickedAdvance: () => report('SELFIE', 'CLICOU_EM_AVANCAR'),
  sendEventDocumentsClickedAdvance: () => report('DOCUMENTOS', 'CLICOU_EM_AVANCAR'),
  sendEventServerError: ({ message }: Error) => report('ERRO_SERVIDOR', message),
};
