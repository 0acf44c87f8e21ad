/*
 * Requests the goods that a credit line can finance. The list may be absent from the answer, so
 * callers need a default.
 */
import { gateway } from '@/core/request';
import type { GoodKind } from './goods';

export const listGoodKinds = gateway('cdc').post<{ codigoLinhaCredito: number }, { listaBemFinanciado?: GoodKind[] }>(
  'v1/acessibilidade/listarBens',
  { empty: 'Erro ao consultar os itens que podem ser financiados.' },
);
