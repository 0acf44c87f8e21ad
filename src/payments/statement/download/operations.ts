/*
 * Declares the requests that return a statement as a Base64 file. The two tables go through a
 * gateway and call the month `periodo`, the two PDFs go through a service and call it `mesAno`.
 */
import { gateway, service } from '@/core/request';

export interface FileAnswer {
  stringBase64: string;
}

const files = gateway('sol-saldo-extrato');
export const requestDownloadExcel = files.post<{ periodo: string }, FileAnswer>('v1/compartilharExtrato/excel');
export const requestDownloadCsv = files.post<{ periodo: string }, FileAnswer>('v1/compartilharExtrato/csv');

const statements = service('ServicoExtratoCC');
export const checkingPdf = statements.post<{ mesAno: string }, FileAnswer>('extratoPeriodoPDF');
export const salaryPdf = statements.post<{ mesAno: string }, FileAnswer>('extratoContaSalarioPeriodoPDF');
