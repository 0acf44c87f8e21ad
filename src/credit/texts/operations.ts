import { gateway } from '@/core/request';
import type { AboutInfo } from './lineTexts';

const cdc = gateway('cdc');
const row = { empty: 'Erro ao consultar informações sobre o resumo.' };

interface AboutQuery {
  codigoLinhaCredito: number;
  codigoFormaCobranca?: number;
  codigoFormaLiberacao?: number;
}
/** What the bank says of a line, for these ways to get and to pay the money. */
export const getTextSummary = cdc.post<AboutQuery, AboutInfo>('v1/LinhadeCredito/recuperarTextoResumo', row);
export const textSummaryV3 = cdc.post<AboutQuery, AboutInfo>('v3/LinhadeCredito/recuperarTextoResumo', row);

/** Only this version writes the "De" of its path with a capital. */
export const getAboutInfoV2 = cdc.post<{ codigoLinhaCredito: number; sgSistemaOrigem: string }, AboutInfo>(
  'v2/LinhaDeCredito/recuperarTextoResumo',
  row,
);

const forAnyWay = { codigoFormaCobranca: 0, codigoFormaLiberacao: 0 };
export const getAboutInfo = (codigoLinhaCredito: number) => getTextSummary({ codigoLinhaCredito, ...forAnyWay });
export const getAboutInfoV3 = (codigoLinhaCredito: number) => textSummaryV3({ codigoLinhaCredito, ...forAnyWay });
