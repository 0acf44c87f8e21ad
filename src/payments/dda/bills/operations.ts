import { hasContent, mayFindNothing } from '@/core/request';
import { obr } from '../shared/operations';

export interface Bill {
  chaveOBR: string;
  nomeCedente: string;
  nomeSacado: string;
  nomeSacadorAvalista?: string;
  valorDocumento: number;
  dataVencimento: string;
  textoEstadoObrigacao: string;
  linhaDigitavel: string;
}

export interface BillQuery {
  situacaoObrigacoes: number;
  /** Range of due dates. */
  dataInicio: string;
  dataFim: string;
  tipoObrigacao: 1;
  indicadorTransacao: number;
  /** "1250.5" */
  valorMinimo?: string;
  valorMaximo?: string;
  /** CPF ("1") or CNPJ ("2") of the beneficiary or, with `indicadorSacado` "S", of the payer. */
  numeroDocumento?: string;
  tipoDocumento?: string;
  indicadorSacado?: 'S' | 'N';
}

export interface BillAnswer {
  obrigacoes?: Bill[];
  /** If there are warnings, the list is missing. */
  advertencias?: { textoMensagem: string }[];
}

/** Undefined if the bank hasn't answered anything. An answer without a list only means that there are no slips. */
export const getBillList = obr.post<BillQuery, BillAnswer | undefined, BillAnswer>('v1/dda/boletos/listar', {
  ...mayFindNothing,
  read: (answer) => (hasContent(answer) ? answer : undefined),
});
