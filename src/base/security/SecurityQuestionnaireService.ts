import type { ScreenTexts } from '@/journeys/pages/ServerTextScreen';
import { readScreenTexts } from './operations';

const anyAnalysis = { codigoFicha: 0, codigoQuestionario: 0, codigoTransacaoFicha: 0 } as const;

/** The bank writes the texts of the screens about doubtful transactions: the application only knows the screens' codes. */
export const SecurityQuestionnaireService = {
  getScreenTexts: (codigoTela = 0): Promise<ScreenTexts> =>
    readScreenTexts({ ...anyAnalysis, listaAlternativas: [], codigoTela }),
};
