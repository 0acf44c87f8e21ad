import { policySystem } from '../kit/systems';
import { type References, readTemplate, type Template, type WireScreen } from '../quote/served/template';
import { adaptSuccessTemplate, adaptSummaryTemplate, type WireSuccess, type WireSummary } from './templates';

/**
 * The quotes of one product on the insurer's platform, at a path such as "v1/cotacao/protecaopessoal/". Every request says what
 * the quote is known by, and its answer may add to that.
 */
export const quotesAt = (path: string) => ({
  start: policySystem.post<References, Template, WireScreen>(`${path}iniciarCotacao`, { read: readTemplate }),
  summarize: policySystem.post<References, Template, WireSummary>(`${path}resumirCotacao`, { read: adaptSummaryTemplate }),
  hire: policySystem.post<References & { idCartao?: string }, Template, WireSuccess>(`${path}efetivarContratacao`, {
    signed: true,
    read: adaptSuccessTemplate,
  }),
});

export type PlatformQuotes = ReturnType<typeof quotesAt>;
