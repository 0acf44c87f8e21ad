import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { customerText, KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { tellInSheet } from '@/journeys/asking/tellInSheet';

/** One sheet for each screen, by its id. */
export type ErrorSheet = 'VALIDATIONSTEP1' | 'VALIDATIONSHEET' | 'CONSULT' | 'VALIDATION' | 'VALIDATIONCPRCONSULT';

const isTimeoutMessage = (text?: string) => text?.includes('Timeout') ?? false;

export function wordsOf(error: Error): { title: string; text?: string } {
  const { code, title, subject } = error instanceof KovError ? error : new KovError(customerText(error));
  if (code !== KovError.ERROR_CODES.TIMEOUT && !isTimeoutMessage(title)) return { title, text: subject };
  const whatsApp = FeatureFlag.getFeatureValue('WHATSAPP_CENTRAL_RELACIONAMENTO');
  return {
    title: 'Aconteceu um problema técnico, tente mais tarde.',
    text: `Caso ocorra novamente, envie mensagem para a Central de Relacionamento Kov no WhatsApp ${whatsApp}.`,
  };
}

export const showError = (id: ErrorSheet, error: Error) => tellInSheet({ id, ...wordsOf(error) });

/** For a refused order: its step has told nothing else. */
export const tellingIn = (id: ErrorSheet) => (error: Error) => {
  showError(id, error);
  return true;
};

/** What the screen in front could not load is told in its sheet, and can be tried again on the screen. */
export function useErrorSheet(id: ErrorSheet, { error }: { error: Error | null }) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    // Screens below share its questions: each would tell the same failure once more.
    if (error && navigation?.isFocused() !== false) showError(id, error);
  }, [id, error, navigation]);
}
