import { FeatureFlag } from '@/core/features';

/** For failures that customers can't do anything about. The bank's number may be missing in its parameters. */
export function technicalProblem(): { title: string; text: string } {
  const whatsApp = FeatureFlag.getFeatureValue('WHATSAPP_CENTRAL_RELACIONAMENTO');
  const wayOut = 'Caso ocorra novamente, envie mensagem para a Central de Relacionamento Kov no WhatsApp';
  return {
    title: 'Aconteceu um problema técnico, tente mais tarde.',
    text: `${[wayOut, whatsApp].filter(Boolean).join(' ')}.`,
  };
}
