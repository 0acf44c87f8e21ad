/*
 * Holds the game's texts and analytics events, and turns errors into what customers read.
 * getErrorMessage picks one of three texts from an error's codes, and alertGameError hands that
 * text to the shared alert together with the error. Events are reported by name, so their wording
 * stays in one table.
 */
import { type AnalyticsEvent, track } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { tell } from '@/journeys/asking/ask';
import { alertError } from '@/journeys/task/run';
import { NO_GAME_ERROR_CODE } from './operations';

export const ERROR_MESSAGES = {
  GENERIC: {
    TITLE: 'Não foi possível continuar',
    MESSAGE: 'O Trilhon está indisponível no momento. Tente de novo em instantes.',
  },
  NO_CONNECTION: { TITLE: 'Sem conexão', MESSAGE: 'Confira sua internet e tente de novo.' },
  NO_GAME: { TITLE: 'Este jogo ainda não começou', MESSAGE: 'Volte em breve para ver as missões.' },
};

/**
 * Two fields matter here: code shows a network failure, errorCode the bank's refusal. With code
 * 422 and errorCode 404 the result is NO_GAME; with code 404 and no errorCode, or with no error,
 * it is GENERIC.
 */
export function getErrorMessage(error?: Partial<Pick<KovError, 'message' | 'code' | 'errorCode'>>) {
  const isOffline = error?.code === KovError.ERROR_CODES.NETWORK_ERROR;
  const hasNoGame = error?.errorCode === NO_GAME_ERROR_CODE;
  // Being offline comes first: NETWORK_ERROR together with errorCode 404 gives NO_CONNECTION.
  const { TITLE, MESSAGE } = ERROR_MESSAGES[isOffline ? 'NO_CONNECTION' : hasNoGame ? 'NO_GAME' : 'GENERIC'];
  return { errorTitle: TITLE, errorMessage: MESSAGE };
}

export function alertGameError(error: Error) {
  const { errorTitle: title, errorMessage: text } = getErrorMessage(error);
  alertError(error, { title, text });
}

export const noGame = {
  title: 'Vem aí o Trilhon.',
  text: 'Aquilo que você já faz no Kov vai passar a gerar recompensas incríveis para você!',
};

export const tellNoGame = () => tell({ ...noGame, yes: 'VOLTAR DEPOIS' });

const event = (category: string, action: string, name: string): AnalyticsEvent => ({ category, action, name });
const MATOMO_EVENTS_IDENTIFIER = {
  VIEW_ONBOARDING_EVENT: event('Trilhon: apresentação', 'Visualizou', 'Apresentação do Trilhon'),
  COMPLETE_ONBOARDING_EVENT: event('Trilhon: apresentação', 'Concluiu', 'Apresentação do Trilhon'),
  ACCEPT_TERMS_CONDITIONS_EVENT: event('Trilhon: termos de uso', 'Aceitou', 'Termos de uso do Trilhon'),
  REGISTER_INTEREST_EVENT: event('Trilhon: temporada', 'Entrou na fila', 'Próxima temporada do Trilhon'),
};
/**
 * The parameter's type comes from the table's keys, so an unknown event name doesn't compile.
 */
export const report = (name: keyof typeof MATOMO_EVENTS_IDENTIFIER) => track(MATOMO_EVENTS_IDENTIFIER[name]);
