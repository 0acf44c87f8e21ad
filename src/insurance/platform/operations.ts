import { GENERAL_ERROR_MESSAGE } from '@/core/errors';
import { having } from '@/core/request';
import { policySystem } from '../kit/systems';
import { type References, readTemplate, type Template, type WireScreen } from '../quote/served/template';
import { adaptSuccessTemplate, adaptSummaryTemplate, type WireSuccess, type WireSummary } from './templates';

/**
 * Operations for the quotes of one product on the insurer's platform, for example at "v1/cotacao/protecaopessoal/". Each request
 * contains the quote's references, and the answer may add more of them.
 */
export const quotesAt = (path: string) => ({
  start: policySystem.post<References, Template, WireScreen>(`${path}iniciarCotacao`, {
    read: (screen) => readTemplate(having('tela', GENERAL_ERROR_MESSAGE).read(screen)),
  }),
  summarize: policySystem.post<References, Template, WireSummary>(`${path}resumirCotacao`, {
    read: adaptSummaryTemplate,
  }),
  hire: policySystem.post<References & { idCartao?: string }, Template, WireSuccess>(`${path}efetivarContratacao`, {
    signed: true,
    read: adaptSuccessTemplate,
  }),
});

export type PlatformQuotes = ReturnType<typeof quotesAt>;
