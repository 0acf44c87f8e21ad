import { gateway } from '@/core/request';
import type { AboutInfo } from './lineTexts';

const cdc = gateway('cdc');
const row = { empty: 'Erro ao consultar informações sobre o resumo.' };

interface AboutQuery {
  codigoLinhaCredito: number;
  codigoFormaCobranca?: number;
  codigoFormaLiberacao?: number;
}
/** The bank's texts about a credit line, depending on how the money is paid out and repaid. */
export const getTextSummary = cdc.post<AboutQuery, AboutInfo>('v1/LinhadeCredito/recuperarTextoResumo', row);
export const textSummaryV3 = cdc.post<AboutQuery, AboutInfo>('v3/LinhadeCredito/recuperarTextoResumo', row);

/** The "De" in this path really has a capital letter, unlike in the other version. */
export const getAboutInfoV2 = cdc.post<{ codigoLinhaCredito?: number; sgSistemaOrigem: string }, AboutInfo>(
  'v2/LinhaDeCredito/recuperarTextoResumo',
  row,
);

const forAnyWay = { codigoFormaCobranca: 0, codigoFormaLiberacao: 0 };
export const getAboutInfo = (codigoLinhaCredito: number) => getTextSummary({ codigoLinhaCredito, ...forAnyWay });
export const getAboutInfoV3 = (codigoLinhaCredito: number) => textSummaryV3({ codigoLinhaCredito, ...forAnyWay });
