import type { ScreenTexts } from './alert/ServerTextScreen';
import { readScreenTexts } from './operations';

const anyAnalysis = { codigoFicha: 0, codigoQuestionario: 0, codigoTransacaoFicha: 0 } as const;

/** The texts for suspicious transactions come from the bank. The application only knows the codes of their screens. */
export const SecurityQuestionnaireService = {
  getScreenTexts: (codigoTela = 0): Promise<ScreenTexts> =>
    readScreenTexts({ ...anyAnalysis, listaAlternativas: [], codigoTela }),
};
